namespace Vantor.Bench;

public sealed class YearAway : IComparison
{
    private FullSeason season = new();

    public string What => "coming back after a year against coming back after an hour";

    public void Ours() => season = season.ComeBackAfter(TimeSpan.FromDays(365));

    public void Plain() => season = season.ComeBackAfter(TimeSpan.FromHours(1));
}
