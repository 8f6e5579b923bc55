namespace Vantor.Play;

/// <summary>Counts what a player has really done, for a click may have gone into a pop-up.</summary>
internal sealed class Deeds
{
    private readonly Dictionary<Deed, int> counts = [];

    public int this[Deed deed] => counts.GetValueOrDefault(deed);

    public void Count(Deed deed) => counts[deed] = this[deed] + 1;

    public void CountIfItGains(Deed deed, Func<double> measure, Action attempt)
    {
        var before = measure();
        attempt();
        if (measure() > before)
            Count(deed);
    }

    public override string ToString() => string.Join(", ", counts.Select(count => $"{count.Key}: {count.Value}"));
}
