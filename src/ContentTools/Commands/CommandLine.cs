namespace Vantor.ContentTools;

/// <summary>Finds the command that the first word names, or explains what there is.</summary>
public static class CommandLine
{
    public const int Success = 0;
    public const int Failure = 1;
    public const int WrongUse = 2;

    public static int Run(string[] words, params ICommand[] commands)
    {
        var command = words.Length > 0 ? commands.FirstOrDefault(c => c.Name == words[0]) : null;
        if (command is not null && words.Length - 1 == command.Arguments.Split(' ').Length)
            return Run(command, words[1..]);

        Console.Error.WriteLine("Commands:");
        foreach (var known in commands)
            Console.Error.WriteLine($"  {known.Name} {known.Arguments}{Environment.NewLine}      {known.Description}");
        return WrongUse;
    }

    /// <summary>
    /// Wrong files and arguments are for the user to mend, who needs to know what is wrong, not where in the code it was noticed.
    /// </summary>
    private static int Run(ICommand command, string[] arguments)
    {
        try
        {
            return command.Run(arguments);
        }
        catch (Exception problem)
            when (problem
                    is IOException
                        or UnauthorizedAccessException
                        or ContentFileException
                        or ArgumentException
                        or FormatException
            )
        {
            Console.Error.WriteLine(problem.Message);
            return Failure;
        }
    }
}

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
