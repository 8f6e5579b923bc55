namespace Vantor.ContentTools;

/// <summary>Reads sheets, texts and story and writes the content files.</summary>
public sealed class ContentFiles : IBuildStep
{
    public void Run(ContentBuild build)
    {
    }
}
