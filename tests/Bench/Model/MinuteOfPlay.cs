namespace Vantor.Bench;

/// <summary>The saves don't count: how much they send depends on the server's settings.</summary>
public sealed class MinuteOfPlay : IComparison, IDisposable
{
    private readonly LastSeason season = new();

    public MinuteOfPlay() => season.Session.Services.actionManager.StopProcessing();

    public string What => "a minute of the fullest season without a screen against a millisecond of the processor";

    public void Ours() => season.PassMinute();

    public void Plain() => Stopwatches.PassMillisecond();

    public void Dispose() => season.Dispose();
}
