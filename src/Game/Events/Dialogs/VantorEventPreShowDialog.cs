/*
 * Builds the announcement of a coming event from a title and a poster. Describe turns the start
 * into a date and an hour in the device's time zone, and Init puts both into the blurb from the
 * event's look.
 */
using System.Globalization;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Announces an event, with the day and hour of its start.</summary>
public sealed class VantorEventPreShowDialog : VantorEventDialog
{
    public void Init(ActiveEventData activeEventData, ScreenServices services)
    {
        Init(services, activeEventData);
        var data = services.viewDataManager.Get<VantorEventPreShowDialogData>();
        var (date, hour) = Describe(activeEventData.startTime, TimeZoneInfo.Local);
        AddSpacer(20);
        AddEventTitle(data.preShowDialogHeaderLoc, hasCloseButton: true, data.preShowDialogHeaderTextTint);
        AddSpacer(10);
        AddPoster(data.preShowDialogSubHeaderLoc, look.preShowBlurbLoc.FormatLocalized(date, hour));
        AddSpacer(65);
        FinalizeSections();
    }

    /// <summary>"Thursday, June 05" and "9pm", followed by the zone's name.</summary>
    public static (string Date, string Hour) Describe(DateTime start, TimeZoneInfo zone)
    {
        // The start must be UTC or of unspecified kind; one of local kind makes this throw.
        var local = TimeZoneInfo.ConvertTimeFromUtc(start, zone);
        // Full hours drop the minutes: 21:00 gives "9pm", 21:30 gives "9:30pm".
        var hour = local.ToString(local.Minute == 0 ? "htt" : "h:mmtt", CultureInfo.InvariantCulture).ToLowerInvariant();
        var zoneName = zone.IsDaylightSavingTime(start) ? zone.DaylightName : zone.StandardName;
        // The invariant culture keeps the names of day and month English, whatever the device's
        // language.
        return (local.ToString("dddd, MMMM dd", CultureInfo.InvariantCulture), $"{hour} {zoneName}");
    }
}

[Authored]
public sealed class VantorEventPreShowDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour preShowDialogHeaderTextTint = Colour.White;
    public LocalizableString preShowDialogHeaderLoc = null!;
    public LocalizableString preShowDialogSubHeaderLoc = null!;
}
