using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>Where a shared server keeps its players unless it is told: away from the program, whose folder a clean build empties.</summary>
internal static class PlayersFile
{
    private const string Name = "players.db";

    /// <param name="home">for the data of this machine's programs; empty if it has no such place</param>
    /// <param name="program">the folder where older servers kept the players: whoever is there stays there</param>
    public static string Find(string home, string program)
    {
        var beside = Path.Combine(program, Name);
        if (home.Length == 0)
            return beside;

        var folder = Path.Combine(home, "AlleyServer");
        if (!File.Exists(beside) && !File.Exists($"{beside}.copy")) // a copy alone is enough to stay
            return Path.Combine(Directory.CreateDirectory(folder).FullName, Name);

        Log.Warning(
            $"A clean build deletes {beside}. End the server, and move it with its copies to a new folder, {folder}. "
                + "If that is there already, it has other players: take another one, and name the file with --players."
        );
        return beside;
    }
}
