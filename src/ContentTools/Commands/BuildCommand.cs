namespace Vantor.ContentTools;

/// <summary>Turns the folder that people edit into the files that the game loads, or says what is wrong in it.</summary>
public sealed class BuildCommand(params IBuildStep[] steps) : ICommand
{
    public string Name => "build";
    public string Arguments => "CONTENT OUT";
    public string Description => "checks the content folder and writes the game's files into OUT";

    public int Run(IReadOnlyList<string> arguments)
    {
        var build = new ContentBuild(Path.GetFullPath(arguments[0]), Path.GetFullPath(arguments[1]));
        Directory.CreateDirectory(build.OutputFolder);
        foreach (var step in steps) step.Run(build);

        Console.WriteLine(build.Report.Summary());
        return build.Report.isSuccess ? CommandLine.Success : CommandLine.Failure;
    }
}
