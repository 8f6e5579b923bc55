namespace Vantor.ContentTools;

/// <summary>Prints a content file as text that a person can read and compare.</summary>
public sealed class DumpCommand : ICommand
{
    public string Name => "dump";
    public string Arguments => "FILE";
    public string Description => "prints a content file as readable text";

    public int Run(IReadOnlyList<string> arguments)
    {
        RecordText.Write(ContentFileReader.Read(arguments[0]).GetAllData<IStaticData>(), Console.Out);
        return CommandLine.Success;
    }
}
