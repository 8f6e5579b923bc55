/*
 * Checks how an event listing in JSON becomes an ActiveEventData: the state it reports over time,
 * the listings it refuses and how its texts are tidied. Tests take the sample in Listed, change
 * one key through Read where needed, and let StateAt set the clock in seconds since the Unix
 * epoch. Clock, records and player come from one shared game, so the time set there is the time
 * the listing sees.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using static Vantor.ActiveEventData;

namespace Vantor.Tests;

public sealed class ActiveEventDataTests
{
    /// <summary>
    /// The dates come in different forms: whole, fractional and as a string. The fraction is
    /// dropped, so 200.9 counts as 200 and the event is already active at 200.5.
    /// </summary>
    private const string Listed = """
        { "name": "Big//Fair", "description": "<size=900%>Fun", "preShowDate": 100, "startDate": 200.9, "endDate": "300",
          "status": 1, "requiredEpisodeId": "Episode1", "mainMilestoneAmount": null,
          "rewards": [{ "currencyId": "Currency2", "assetName": "Beer", "min": 5, "max": 7, "rewardType": "Currency" }] }
        """;

    private readonly TestSeason game = new();

    /// <summary>
    /// The listing requires Episode1, so the first season gets one completed playthrough. Episode2
    /// has none, which keeps the event inaccessible below.
    /// </summary>
    public ActiveEventDataTests() =>
        ((ContentSavedData)game.Player.GetSavedData<IContentData>(TestSeason.ContentId, game.Records)).playthroughAmounts[0] = 1;

    [Theory]
    [InlineData(100, EventState.ComingSoon)]
    [InlineData(100.5, EventState.PreShow)]
    [InlineData(200, EventState.PreShow)]
    [InlineData(200.5, EventState.Active)]
    [InlineData(299.5, EventState.Active)]
    [InlineData(300, EventState.Finished)]
    public void The_state_follows_the_clock(double seconds, EventState expected) =>
        Assert.Equal(expected, StateAt(seconds, Read()));

    /// <summary>
    /// At 250 the unchanged listing is active, so the outcome comes from the changed key alone.
    /// Values that can't be used give Invalid; a closed status or an unmet requirement gives
    /// Inaccessible.
    /// </summary>
    [Theory]
    [InlineData("status", "0", EventState.Inaccessible)]
    [InlineData("requiredEpisodeId", "\"Episode2\"", EventState.Inaccessible)]
    [InlineData("requiredEpisodeId", "\"Episode99\"", EventState.Inaccessible)]
    [InlineData("requiredEpisodeId", "1", EventState.Inaccessible)]
    [InlineData("endDate", "\"soon\"", EventState.Invalid)]
    [InlineData("rewards", "{}", EventState.Invalid)]
    [InlineData("rewards", "[null]", EventState.Invalid)]
    [InlineData("rewards", """[{ "assetName": "../Beer", "rewardType": "Currency" }]""", EventState.Invalid)]
    [InlineData("rewards", """[{ "assetName": "Beer", "rewardType": "Crate" }]""", EventState.Invalid)]
    public void An_event_that_cant_be_played_is_never_active(string key, string value, EventState expected) =>
        Assert.Equal(expected, StateAt(250, Read(element => element[key] = JsonNode.Parse(value))));

    /// <summary>
    /// A missing key throws while the object is built, unlike an unreadable value, which still
    /// yields an object with a state.
    /// </summary>
    [Theory]
    [InlineData("requiredEpisodeId")]
    [InlineData("endDate")]
    public void An_element_without_a_needed_key_is_refused(string key) =>
        Assert.Throws<KeyNotFoundException>(() => Read(element => element.Remove(key)));

    [Fact]
    public void Texts_are_made_fit_for_labels()
    {
        var listed = Read();

        // A double slash becomes a line break, and angle brackets become round ones so a label
        // can't take them for a tag.
        Assert.Equal(("Big\nFair", "(size=900%)Fun"), (listed.name, listed.description));
        Assert.Equal(1, listed.mainMilestoneAmount);
        Assert.Null(listed.GetCachedReward(1));
    }

    private EventState StateAt(double seconds, ActiveEventData listed)
    {
        game.Clock.now = DateTime.UnixEpoch.AddSeconds(seconds);
        return listed.GetEventState();
    }

    private ActiveEventData Read(Action<JsonObject>? change = null)
    {
        // The sample is parsed anew each time, so a change never reaches the next listing.
        var element = JsonNode.Parse(Listed)!.AsObject();
        change?.Invoke(element);
        return new("VantorContent2", JsonElement.Parse(element.ToJsonString()), game.Records, game.Timer, game.Player);
    }
}
