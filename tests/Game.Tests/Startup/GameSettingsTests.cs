using System.Text.Json;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class GameSettingsTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly BackendManager client = new BackendConfiguration().Connect(new("http://game", BackendSecrets.Read()));
    private readonly GameSettings settings = new();
    private readonly List<string> errors = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Some_settings_stay_when_the_next_start_hears_nothing_of_them()
    {
        Read(
            """{"dataVersion":"12","assetBundleVersion":"34","saveFrequency":"7.5","logOutOfSyncs":true,"leaderboardEnabled":true,"mainMaxIdleTime":60}"""
        );
        Assert.Equal(
            (7.5f, true, true, 60),
            (settings.saveFrequency, settings.logOutOfSyncs, client.leaderboardEnabled, settings.mainMaxIdleTime)
        );

        Read("""{"dataVersion":"13","assetBundleVersion":"34","saveFrequency":7.5}""");
        Assert.Equal(
            (null, false, true, 60),
            (settings.saveFrequency, settings.logOutOfSyncs, client.leaderboardEnabled, settings.mainMaxIdleTime)
        );
        Assert.Equal("13", client.dataVersion);
    }

    [Theory]
    [InlineData("""{"assetBundleVersion":"34"}""", "MalformedData Failed to get: dataVersion")]
    [InlineData("""{"dataVersion":"12","assetBundleVersion":34}""", "MalformedData Failed to get: assetBundleVersion")]
    [InlineData("""{"dataVersion":"12","assetBundleVersion":"34","maxActionsPerSave":"many","timeoutInterval":"soon"}""", "")]
    public void Without_versions_the_game_cannot_start_but_with_a_bad_number_it_can(string reply, string expected)
    {
        Read(reply);
        Assert.Equal(expected, string.Join(' ', errors));
        Assert.Null(settings.maxActionsPerSave);
    }

    [Theory]
    [InlineData("-1", null)]
    [InlineData("NaN", null)]
    [InlineData("1e99", null)]
    [InlineData("0.5", 0.5f)]
    public void Times_that_never_pass_are_not_taken_over(string seconds, float? expected)
    {
        Read($$"""{"dataVersion":"1","assetBundleVersion":"1","saveFrequency":"{{seconds}}"}""");
        Assert.Equal(expected, settings.saveFrequency);
    }

    [Fact]
    public void New_terms_need_a_new_consent_unless_it_was_given_just_now()
    {
        TOSConsentHelper.ConsentToPolicyVersion(-1);
        Read("""{"dataVersion":"1","assetBundleVersion":"1","policyVersion":3}""");
        Assert.Equal((3, true), (TOSConsentHelper.GetLatestConsentPolicyVersion(), TOSConsentHelper.HasAcceptedTOS()));

        var preferences = stage.Get<Preferences>();
        using var nextRun = new Stage(DateTime.UnixEpoch);
        nextRun.Set(preferences);
        Assert.True(TOSConsentHelper.HasAcceptedTOS());
        Read("""{"dataVersion":"1","assetBundleVersion":"1","policyVersion":4}""");
        Assert.False(TOSConsentHelper.HasAcceptedTOS());
    }

    [Fact]
    public void The_chosen_content_and_its_look_outlive_a_restart()
    {
        Assert.Equal(
            (LoadScreenType.MainGame, "Event"),
            (VantorLoadUtility.GetLoadScreenType(), VantorLoadUtility.LoadEventCache().displayName)
        );

        var look = new EventLoadCache("Fair", "Tip", new Colour(0.1f, 0.2f, 0.3f, 0.4f), new Colour(1, 0, 0));
        VantorLoadUtility.SetContentOverride("VantorContent2");
        VantorLoadUtility.SaveEventCache(look);
        stage.Set(new Preferences());

        Assert.True(VantorLoadUtility.IsLoadingAnEvent);
        Assert.Equal(look with { spriteTint = look.spriteTint.WithAlpha(1) }, VantorLoadUtility.LoadEventCache());
        VantorLoadUtility.SetContentOverride(VantorLoadUtility.MAIN_GAME_CONTENT_ID);
        Assert.False(VantorLoadUtility.IsLoadingAnEvent);
    }

    private void Read(string reply) =>
        settings.Read(JsonElement.Parse(reply), client, (error, message) => errors.Add($"{error} {message}"));
}
