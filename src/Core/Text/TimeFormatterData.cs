using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Tessaro.Core;

/// <summary>Which texts are the unit words of durations.</summary>
[Authored]
public sealed class TimeFormatterData : DataAsset
{
    [Authored("day")] private LocalizableString _dayLocId = null!;
    [Authored("hour")] private LocalizableString _hourLocId = null!;
    [Authored("minute")] private LocalizableString _minuteLocId = null!;
    [Authored("second")] private LocalizableString _secondLocId = null!;

    public string localizedDay => _dayLocId;

    public string localizedHour => _hourLocId;

    public string localizedMinute => _minuteLocId;

    public string localizedSecond => _secondLocId;
}
