/*
 * Runs bad command lines and expects an exit code instead of an exception: Failure when a known
 * command can't work with its arguments, WrongUse when the command is unknown or lacks an
 * argument.
 */
namespace Vantor.ContentTools.Tests;

public class CommandLineTests
{
    [Theory]
    [InlineData(CommandLine.Failure, "dump", "missing.bytes")]
    [InlineData(CommandLine.Failure, "damage", "missing", "5")]
    [InlineData(CommandLine.Failure, "damage", ".", "many")]
    [InlineData(CommandLine.WrongUse, "dump")]
    [InlineData(CommandLine.WrongUse, "eat", "missing.bytes")]
    public void Whatever_is_wrong_with_a_command_ends_it_without_a_crash(int expected, params string[] words) =>
        Assert.Equal(expected, CommandLine.Run(words, new DumpCommand(), new DamageCommand()));
}
