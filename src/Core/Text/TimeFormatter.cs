using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Tessaro.Core;

/// <summary>
/// Durations as players read them: the two largest units, as "01h 05m". A started second counts as a whole one, so
/// that nobody waits at "00s".
/// </summary>
public static class TimeFormatter
{
    private const long Minute = 60;
    private const long Hour = 60 * Minute;
    private const long Day = 24 * Hour;

    private static UnitWords Words => Stage.CurrentOrNone?.Get<UnitWords>() ?? UnitWords.None;

    /// <summary>Sets the words of the current language.</summary>
    public static void Init(string localizedDay, string localizedHour, string localizedMinute, string localizedSecond)
    {
        var words = Stage.Current.Get<UnitWords>();
        words.Day = localizedDay;
        words.Hour = localizedHour;
        words.Minute = localizedMinute;
        words.Second = localizedSecond;
    }

    /// <param name="toMinExpression">Whether a duration below a minute leaves its minutes out.</param>
    public static string TimeFormat(TimeSpan timeSpan, bool toMinExpression)
    {
        var seconds = Math.Max(0, timeSpan.Ticks / TimeSpan.TicksPerSecond) + 1;
        var words = Words;
        return seconds switch
        {
            >= Day => Pair(seconds / Day, words.Day, seconds % Day / Hour, words.Hour),
            >= Hour => Pair(seconds / Hour, words.Hour, seconds % Hour / Minute, words.Minute),
            < Minute when toMinExpression => $"{seconds:00}{words.Second}",
            _ => Pair(seconds / Minute, words.Minute, seconds % Minute, words.Second),
        };
    }

    public static string TimeFormat(int seconds, bool toMinExpression) =>
        TimeFormat(TimeSpan.FromSeconds((long)seconds), toMinExpression);

    public static string TimeFormat(long milliseconds, bool toMinExpression) =>
        TimeFormat(new TimeSpan(Math.Clamp(milliseconds, 0, int.MaxValue) * TimeSpan.TicksPerMillisecond), toMinExpression);

    public static string TimeFormat(float seconds, bool toMinExpression) => TimeFormat((double)seconds, toMinExpression);

    public static string TimeFormat(double seconds, bool toMinExpression) =>
        TimeFormat((int)Math.Min(Math.Floor(seconds), int.MaxValue), toMinExpression);

    /// <summary>For the middle of a sentence, without the zeros of a countdown: "5s" and not "05s".</summary>
    public static string InSentence(double seconds) => TimeFormat(seconds, toMinExpression: true).TrimStart('0');

    private static string Pair(long larger, string largerWord, long smaller, string smallerWord) =>
        $"{larger:00}{largerWord} {smaller:00}{smallerWord}";

    private sealed class UnitWords
    {
        public static readonly UnitWords None = new();

        public string Day { get; set; } = "";

        public string Hour { get; set; } = "";

        public string Minute { get; set; } = "";

        public string Second { get; set; } = "";
    }
}

/// <summary>Which texts are the unit words of durations.</summary>
[Authored]
public sealed class TimeFormatterData : DataAsset
{
    [Authored("day")]
    private LocalizableString dayLocId = null!;

    [Authored("hour")]
    private LocalizableString hourLocId = null!;

    [Authored("minute")]
    private LocalizableString minuteLocId = null!;

    [Authored("second")]
    private LocalizableString secondLocId = null!;

    public string localizedDay => dayLocId;

    public string localizedHour => hourLocId;

    public string localizedMinute => minuteLocId;

    public string localizedSecond => secondLocId;
}
