namespace Vantor.ContentTools;

/// <summary>Prints a content file as text that a person can read and compare.</summary>
public sealed class DumpCommand : ICommand
{
    public string Name => "dump";
    public string Arguments => "FILE";
    public string Description => "prints a content file as readable text";

    public int Run(IReadOnlyList<string> arguments)
    {
        try
        {
            RecordText.Write(ContentFileReader.Read(arguments[0]).GetAllData<IStaticData>(), Console.Out);
            return CommandLine.Success;
        }
        catch (Exception problem) when (problem is IOException or ContentFileException or ArgumentException)
        {
            Console.Error.WriteLine(problem.Message);
            return CommandLine.Failure;
        }
    }
}
