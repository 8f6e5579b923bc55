using System.Globalization;

namespace Vantor.Server;

/// <summary>Points in time that the server keeps for a player, by key.</summary>
internal sealed class Times(Records records)
{
    /// <summary>Null where there is none, and to remove one.</summary>
    public DateTime? this[string key]
    {
        get => records[key] is { } ticks ? new DateTime(long.Parse(ticks, CultureInfo.InvariantCulture), DateTimeKind.Utc) : null;
        set => records[key] = value?.Ticks.ToString(CultureInfo.InvariantCulture);
    }

    public void Clear(string prefix = "") => records.Clear(prefix);
}
