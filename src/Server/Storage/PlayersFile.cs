namespace Vantor.Server;

/// <summary>Where a shared server keeps its players unless it is told: away from the program, whose folder a clean build empties.</summary>
internal static class PlayersFile
{
    private const string Name = "players.db";

    /// <param name="home">for the data of this machine's programs; empty if it has no such place</param>
    /// <param name="program">the folder where older servers kept the players: whoever is there stays there</param>
    public static string Find(string home, string program)
    {
        if (home.Length == 0 || Directory.EnumerateFiles(program, $"{Name}*").Any()) // also where only a copy is left
            return Path.Combine(program, Name);

        return Path.Combine(Directory.CreateDirectory(Path.Combine(home, "AlleyServer")).FullName, Name);
    }
}
