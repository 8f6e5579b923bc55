using System.Reflection;

namespace Vantor.Play;

/// <summary>All plays of this project, by name.</summary>
public static class PlayList
{
    public static IReadOnlyDictionary<string, (string Shows, Action<Player> Run)> All { get; } =
        typeof(PlayList)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
            .Select(method => (Method: method, Play: method.GetCustomAttribute<PlayAttribute>()))
            .Where(found => found.Play is not null)
            .OrderBy(found => found.Method.Name, StringComparer.Ordinal)
            .ToDictionary(
                found => found.Method.Name,
                found => (found.Play!.Shows, found.Method.CreateDelegate<Action<Player>>())
            );
}
