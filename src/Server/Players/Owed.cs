using System.Globalization;

namespace Vantor.Server;

/// <summary>
/// What a player may still claim, and how many of each. Only the server writes it, and a claim uses one up. What belongs to
/// a content has that content's id and a dot at the start of its name.
/// </summary>
public sealed class Owed(Notes notes)
{
    /// <summary>The name under which a crate is owed that the game opens by itself.</summary>
    public static string Crate(string rewardId) => $"crate.{rewardId}";

    public int Count(string what) => int.Parse(notes[what] ?? "0", CultureInfo.InvariantCulture);

    public void Add(string what, int count = 1) => Set(what, Count(what) + count);

    /// <returns>False when it isn't owed, or not any more.</returns>
    public bool TryUse(string what)
    {
        var count = Count(what);
        if (count > 0)
            Set(what, count - 1);
        return count > 0;
    }

    /// <summary>Forgets everything whose name begins like this.</summary>
    public void Clear(string prefix) => notes.Clear(prefix);

    private void Set(string what, int count) => notes[what] = count > 0 ? count.ToString(CultureInfo.InvariantCulture) : null;
}
