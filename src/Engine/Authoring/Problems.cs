namespace Tessaro.Engine;

/// <summary>Collects what is wrong, so that one run shows all of it.</summary>
public sealed class Problems
{
    private readonly List<Problem> all = [];
    private readonly HashSet<Problem> seen = [];

    public IReadOnlyList<Problem> All => all;

    public int Count => all.Count;

    public void Add(Place place, string text)
    {
        var problem = new Problem(place, text);
        if (seen.Add(problem)) all.Add(problem);
    }

    /// <param name="wrong">A name that the text calls unknown.</param>
    /// <param name="known">The names that would have been right.</param>
    public void Add(Place place, string text, string wrong, IEnumerable<string> known) => Add(place, text + Suggest(wrong, known));

    /// <summary>The error for a name that isn't among the known ones.</summary>
    public static FormatException Unknown(string text, string wrong, IEnumerable<string> known) => new(text + Suggest(wrong, known));

    /// <summary>One on each line.</summary>
    public override string ToString() => string.Join(Environment.NewLine, all);

    /// <summary>"Did you mean" for a misspelt name, or all names where they are few.</summary>
    public static string Suggest(string wrong, IEnumerable<string> known)
    {
        var names = known.Distinct().Order(StringComparer.OrdinalIgnoreCase).ToList();
        if (names.Count == 0) return "";

        var nearest = names.MinBy(name => Distance(wrong.ToLowerInvariant(), name.ToLowerInvariant()))!;
        if (Distance(wrong.ToLowerInvariant(), nearest.ToLowerInvariant()) <= Math.Max(1, wrong.Length / 3))
        {
            return $" Did you mean \"{nearest}\"?";
        }

        return names.Count <= 24 ? $" There is: {string.Join(", ", names)}." : "";
    }

    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0]++;
            for (var j = 1; j <= b.Length; j++)
            {
                var cost = Math.Min(Math.Min(row[j], row[j - 1]) + 1, diagonal + (a[i - 1] == b[j - 1] ? 0 : 1));
                diagonal = row[j];
                row[j] = cost;
            }
        }

        return row[^1];
    }
}
