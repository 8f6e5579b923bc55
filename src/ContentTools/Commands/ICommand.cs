namespace Vantor.ContentTools;

/// <summary>One thing that the program can do, chosen by the first word of the command line.</summary>
public interface ICommand
{
    string Name { get; }

    /// <summary>The words that follow the name, as the help shows them.</summary>
    string Arguments { get; }

    string Description { get; }

    /// <summary>The program's exit code: 0 when all went well.</summary>
    int Run(IReadOnlyList<string> arguments);
}
