/*
 * Holds four authored localizable texts and hands each out as a plain string for
 * TimeFormatter.Init; the conversion happens when a property is read, so strings stored earlier
 * don't follow a later change.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Tessaro.Core;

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
