namespace Vantor.Server;

/// <summary>What the video after a time away adds, by the settings that the game was told.</summary>
/// <param name="Factor">bonus cycles for each cycle of the absence</param>
/// <param name="Longest">a longer absence counts only so long</param>
internal readonly record struct TimeAwayBonus(double Factor, TimeSpan Longest)
{
    /// <summary>The game uses this too when the server names no limit.</summary>
    private static readonly TimeSpan LongestByDefault = TimeSpan.FromDays(12);

    public static TimeAwayBonus Read(ContentLibrary content, bool isEvent)
    {
        var (settings, mode) = (content.ReadSettings()["gameSettings"], isEvent ? "event" : "main");
        var multiplier = (double?)settings?[$"{mode}OfflineAdMultiplier"] ?? 0;
        var seconds = (double?)settings?[$"{mode}MaxIdleTime"] ?? 0;
        return new(Math.Max(1, multiplier - 1), seconds > 1 ? TimeSpan.FromSeconds(seconds) : LongestByDefault);
    }
}
