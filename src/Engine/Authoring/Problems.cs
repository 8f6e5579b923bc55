namespace Tessaro.Engine;

/// <summary>Collects what is wrong, so that one run shows all of it.</summary>
public sealed class Problems
{
    private readonly List<Problem> all = [];
    private readonly HashSet<Problem> seen = [];

    public IReadOnlyList<Problem> All => all;

    public int Count => all.Count;

    /// <summary>Whether the file can't be used. What is only unknown stops a build, but not a game that is older than the file.</summary>
    public bool AreSerious => all.Exists(static problem => !problem.IsOnlyUnknown);

    public void Add(Place place, string text, bool isOnlyUnknown = false)
    {
        var problem = new Problem(place, text, isOnlyUnknown);
        if (seen.Add(problem))
            all.Add(problem);
    }

    /// <param name="wrong">A name that the text calls unknown.</param>
    /// <param name="known">The names that would have been right.</param>
    public void Add(Place place, string text, string wrong, IEnumerable<string> known) =>
        Add(place, text + Suggest(wrong, known));

    /// <summary>The error for a name that isn't among the known ones.</summary>
    public static FormatException Unknown(string text, string wrong, IEnumerable<string> known) =>
        new(text + Suggest(wrong, known));

    /// <summary>One on each line.</summary>
    public override string ToString() => string.Join(Environment.NewLine, all);

    /// <summary>"Did you mean" for a misspelt name, or all names where they are few.</summary>
    public static string Suggest(string wrong, IEnumerable<string> known)
    {
        var names = known.Where(name => name.Length > 0).Distinct().Order(StringComparer.OrdinalIgnoreCase).ToList();
        if (names.Count == 0)
            return "";

        var nearest = names.MinBy(name => Distance(wrong.ToLowerInvariant(), name.ToLowerInvariant()))!;
        if (Distance(wrong.ToLowerInvariant(), nearest.ToLowerInvariant()) <= Math.Max(1, wrong.Length / 3))
        {
            return $" Did you mean \"{nearest}\"?";
        }

        return names.Count <= 24 ? $" There is: {string.Join(", ", names)}." : "";
    }

    /// <summary>How many letters are wrong, missing, too many, or swapped with the next one.</summary>
    private static int Distance(string a, string b)
    {
        var steps = new int[a.Length + 1, b.Length + 1];
        for (var i = 0; i <= a.Length; i++)
        {
            for (var j = 0; j <= b.Length; j++)
                steps[i, j] = i == 0 || j == 0 ? i + j : Fewest(i, j);
        }

        return steps[a.Length, b.Length];

        int Fewest(int i, int j)
        {
            var fewest = Math.Min(
                Math.Min(steps[i - 1, j], steps[i, j - 1]) + 1,
                steps[i - 1, j - 1] + (a[i - 1] == b[j - 1] ? 0 : 1)
            );
            var isSwapped = i > 1 && j > 1 && a[i - 1] == b[j - 2] && a[i - 2] == b[j - 1];
            return isSwapped ? Math.Min(fewest, steps[i - 2, j - 2] + 1) : fewest;
        }
    }
}

/// <summary>Something wrong in an authored file, and what to do about it.</summary>
/// <param name="IsOnlyUnknown">A newer version of the game may know it, and this one can do without.</param>
public sealed record Problem(Place Place, string Text, bool IsOnlyUnknown = false)
{
    public override string ToString() => $"{Place}: {Text}";
}

/// <summary>A line of an authored file.</summary>
/// <param name="UsedAt">Where the line came into another file by <c>like</c>.</param>
public sealed record Place(string File, int Line, Place? UsedAt = null)
{
    public override string ToString() => UsedAt is null ? $"{File}({Line})" : $"{File}({Line}), used at {UsedAt}";
}
