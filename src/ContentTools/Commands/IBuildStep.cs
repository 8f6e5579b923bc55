namespace Vantor.ContentTools;

/// <summary>Makes one kind of the game's files. Steps run in the order in which the build command lists them.</summary>
public interface IBuildStep
{
    /// <summary>Reports faults through <see cref="ContentBuild.Check"/>; an exception ends the whole build.</summary>
    void Run(ContentBuild build);
}
