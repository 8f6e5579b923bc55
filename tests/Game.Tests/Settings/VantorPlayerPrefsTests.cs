/*
 * Checks the settings kept on the device: their defaults, their life across a restart and the
 * events they raise. Begin opens a stage on a temporary folder and writes music changes, resets
 * and analytics events into one list, in the order they happen. A restart is played by disposing
 * the stage and beginning another on the same folder, so only what was stored there survives.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class VantorPlayerPrefsTests : IDisposable
{
    /// <summary>
    /// The time at which every stage begins, and therefore "now" in these tests.
    /// </summary>
    private static readonly DateTime Start = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly List<string> heard = [];
    private Stage stage;

    public VantorPlayerPrefsTests() => stage = Begin();

    public void Dispose()
    {
        // The stage goes before the folder it keeps its files in.
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_new_device_has_sound_and_nothing_seen_and_nobody_was_away()
    {
        Assert.Equal((AudioState.On, AudioState.On), (VantorPlayerPrefs.GetMusicState(), VantorPlayerPrefs.GetSFXState()));
        // -1 stands for no version at all.
        Assert.Equal(
            (-1, -1),
            (VantorPlayerPrefs.GetLatestConsentPolicyVersion(), VantorPlayerPrefs.GetLatestPublishedPolicyVersion())
        );
        Assert.False(VantorPlayerPrefs.GetAcceptedTOS());
        Assert.Equal(Start, VantorPlayerPrefs.ApplicationLastViewedTime(isInEvent: false));
    }

    [Fact]
    public void Choices_survive_a_restart_and_only_changes_are_told()
    {
        // Music is on already, so this changes nothing and is not told; the next line is.
        VantorPlayerPrefs.SetMusicState(AudioState.On);
        VantorPlayerPrefs.SetMusicState(AudioState.Off);
        VantorPlayerPrefs.SetApplicationLastViewedTime(Start.AddDays(-2), isInEvent: true);
        VantorPlayerPrefs.SetOfferViewed("Offer1", true);
        Assert.Equal(["music Off"], heard);

        stage.Dispose();
        stage = Begin();
        Assert.Equal(AudioState.Off, VantorPlayerPrefs.GetMusicState());
        Assert.Equal(Start.AddDays(-2), VantorPlayerPrefs.ApplicationLastViewedTime(isInEvent: true));
        // Times inside and outside an event are kept apart: this one was never set, so it counts
        // as now.
        Assert.Equal(Start, VantorPlayerPrefs.ApplicationLastViewedTime(isInEvent: false));
        Assert.True(VantorPlayerPrefs.GetOfferViewed("Offer1"));
    }

    /// <summary>
    /// No number, a negative one and the largest long, which is too large for a date, all fall back
    /// to the start time.
    /// </summary>
    [Theory]
    [InlineData("soon")]
    [InlineData("-5")]
    [InlineData("9223372036854775807")]
    public void An_unreadable_time_counts_as_now(string text)
    {
        stage.Get<Preferences>().SetString(".Last.Viewed.Time", text);
        Assert.Equal(Start, VantorPlayerPrefs.ApplicationLastViewedTime(isInEvent: false));
    }

    [Fact]
    public void The_tenth_ad_is_reported_once_until_everything_is_wiped()
    {
        // The tenth of twelve is reported, the last two are not. The reset sets the count back, so
        // ten more bring a second report.
        for (var i = 0; i < 12; i++)
            VantorPlayerPrefs.IncrementAdsViewedCount();
        VantorPlayerPrefs.ResetPlayerPrefs();
        for (var i = 0; i < 10; i++)
            VantorPlayerPrefs.IncrementAdsViewedCount();

        // A reset also tells the music state, and does so before it reports itself.
        Assert.Equal(["Watched10Ads", "music On", "reset", "Watched10Ads"], heard);
    }

    [Fact]
    public void News_ids_are_joined_and_consent_can_be_withdrawn()
    {
        foreach (var id in new[] { "a", "b", "a" })
            VantorPlayerPrefs.SetTitleNewsViewedIds(id);
        // An id seen twice is joined twice.
        Assert.Equal("a;b;a", VantorPlayerPrefs.GetTitleNewsViewedIds());

        VantorPlayerPrefs.SetAcceptedTOS(true);
        VantorPlayerPrefs.SetLatestConsentPolicyVersion(3);
        VantorPlayerPrefs.SetLatestPublishedPolicyVersion(3);
        // Withdraws the acceptance and the version agreed to, but keeps the published version,
        // which is not the player's choice.
        VantorPlayerPrefs.ClearAcceptedTOS();
        Assert.Equal(
            (false, -1, 3),
            (
                VantorPlayerPrefs.GetAcceptedTOS(),
                VantorPlayerPrefs.GetLatestConsentPolicyVersion(),
                VantorPlayerPrefs.GetLatestPublishedPolicyVersion()
            )
        );
    }

    private Stage Begin()
    {
        var begun = new Stage(Start);
        // The folder is set before anything is asked of the stage, so that settings are read from
        // it and not from elsewhere.
        begun.Set(new DataFolders(folder));
        begun.Get<MobileAnalytics>().Logged += (name, _) => heard.Add(name);
        VantorPlayerPrefs.onMusicStateChanged += state => heard.Add($"music {state}");
        VantorPlayerPrefs.onResetPlayerPrefs += () => heard.Add("reset");
        return begun;
    }
}
