using System.Diagnostics;
using System.Threading;

namespace Vantor.ContentTools;

/// <summary>Turns the folder that people edit into the files that the game loads, or says what is wrong in it.</summary>
public sealed class BuildCommand(params IBuildStep[] steps) : ICommand
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    public string Name => "build";
    public string Arguments => "CONTENT OUT";
    public string Description => "checks the content folder and writes the game's files into OUT";

    public int Run(IReadOnlyList<string> arguments)
    {
        var build = new ContentBuild(Path.GetFullPath(arguments[0]), Path.GetFullPath(arguments[1]));
        Directory.CreateDirectory(build.Cache);
        using var turn = WaitForTurn(build);
        foreach (var step in steps)
            step.Run(build);

        Console.WriteLine(build.Report.Summary(leastIssues: 1));
        return build.Report.isSuccess ? CommandLine.Success : CommandLine.Failure;
    }

    /// <summary>Two builds at once, such as an editor's and one by hand, would write the same files.</summary>
    private static FileStream WaitForTurn(ContentBuild build)
    {
        var patience = Stopwatch.StartNew();
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(build.Cache, "lock"), FileMode.Create, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (patience.Elapsed < Patience)
            {
                Thread.Sleep(100);
            }
        }
    }
}

/// <summary>Makes one kind of the game's files. Steps run in the order in which the build command lists them.</summary>
public interface IBuildStep
{
    /// <summary>Reports faults through <see cref="ContentBuild.Check"/>; an exception ends the whole build.</summary>
    void Run(ContentBuild build);
}
