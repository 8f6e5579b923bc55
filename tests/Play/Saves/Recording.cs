using System.Globalization;

namespace Vantor.Play;

/// <summary>The files of a recorded save. Plays only read them, and work on copies.</summary>
internal sealed class Recording(string folder)
{
    public string DeviceFolder => Path.Combine(folder, "device");

    public string PlayersFile => Path.Combine(folder, "players.db");

    /// <summary>When the game was closed.</summary>
    public DateTime Time
    {
        get => DateTime.Parse(File.ReadAllText(TimeFile), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        set => File.WriteAllText(TimeFile, value.ToString("O"));
    }

    private string TimeFile => Path.Combine(folder, "time.txt");
}
