using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit.Sdk;

namespace Vantor.Play;

/// <summary>
/// Marks a play: a public static method that takes the <see cref="Player"/>. The method's name is the play's name.
/// Each play is also a test. Plays of one class run one after the other, and classes run side by side.
/// </summary>
/// <param name="shows">One line about the play, for the list of plays.</param>
/// <param name="file">Filled by the compiler.</param>
[AttributeUsage(AttributeTargets.Method)]
[XunitTestCaseDiscoverer("Vantor.Play." + nameof(PlayDiscoverer), "Play")]
public sealed class PlayAttribute(string shows, [CallerFilePath] string file = "") : FactAttribute
{
    public string Shows => shows;

    /// <summary>The folder that the play stands in.</summary>
    public string Feature => Path.GetFileName(Path.GetDirectoryName(file))!;

    /// <summary>Tests it a second time in a wide window, where schemes stand beside the game.</summary>
    public bool AlsoWide { get; set; }
}

/// <summary>All plays of this project, by name.</summary>
public static class PlayList
{
    public static IReadOnlyDictionary<string, (string Feature, string Shows, Action<Player> Run)> All { get; } =
        typeof(PlayList)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
            .Select(method => (Method: method, Play: method.GetCustomAttribute<PlayAttribute>()))
            .Where(found => found.Play is not null)
            .OrderBy(found => found.Method.Name, StringComparer.Ordinal)
            .ToDictionary(
                found => found.Method.Name,
                found => (found.Play!.Feature, found.Play.Shows, found.Method.CreateDelegate<Action<Player>>())
            );
}
