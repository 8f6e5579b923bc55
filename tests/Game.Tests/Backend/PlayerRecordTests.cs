/*
 * Checks what the player's record exchanges with the server: the state and checksum it sends, the
 * sign-in reply it takes over or refuses, and the values it stores from JSON. The player, the save
 * and the test server are shared within one test, so a test can prepare the save, call Load,
 * answer as the server and look at the result. SignIn does Load and the answer in one go.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class PlayerRecordTests : IDisposable
{
    /// <summary>
    /// The player isn't handed the stage but reads the device's language from it, so it has to
    /// exist while a test runs.
    /// </summary>
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly VantorGameSave save = new();
    private readonly TestServer server = new();
    private readonly VantorUserData player;

    public PlayerRecordTests()
    {
        var records = new DataManager();
        records.Load(null);
        player = new(server, save, new VantorEconomy(), records);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_state_sent_holds_whole_amounts_and_a_checksum_of_its_values()
    {
        save.SetString("b", "x");
        save.SetDouble("Main.Currency1.amount", 12.7);
        save.SetDouble("Main.Currency2.amount", -0.5);
        save.SetDouble("Main.Currency3.amount", 1.5e20);
        save.SetDouble("other", 12.7);
        player.seedToken = 5;

        var state = player.GetUserDeltaData();

        // Amounts are cut towards zero, so 12.7 becomes 12 and -0.5 becomes 0 without a sign.
        // 1.5e20 is beyond a long and keeps its exponent form. The key other is no amount and
        // keeps its fraction.
        Assert.Equal(
            """{"Main.Currency1.amount":"12","Main.Currency2.amount":"0","Main.Currency3.amount":"1.5E+20","b":"x","other":"12.7"}""",
            state.userDeltaJson
        );
        // The hash is taken over the values alone, joined in key order without separators: 12, 0,
        // 1.5E+20, x and 12.7.
        Assert.Equal(Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes("1201.5E+20x12.7"))), state.checksum);
    }

    [Fact]
    public void What_the_server_sends_keeps_its_kind_and_the_end_of_a_season_takes_all_of_a_scheme()
    {
        save.SetString("contentId", "Main");
        // The JSON decides the kind: 3 is stored as an int, 2.5 as a double and true as a bool.
        // The null leaves no key behind, as the list at the end shows.
        player.LoadKeyValuePairs(
            JsonElement.Parse(
                """{"Main.VantorScheme1.a":3,"Main.VantorScheme1.b":true,"Main.VantorScheme1.c":2.5,"Main.Episode1":"x","empty":null}"""
            )
        );

        Assert.Equal(
            (3, true, 2.5),
            (
                save.GetInt("Main.VantorScheme1.a", 0),
                save.GetBool("Main.VantorScheme1.b", false),
                save.GetDouble("Main.VantorScheme1.c", 0)
            )
        );

        // Clearing goes by the current content and its scheme keys, so Main.Episode1 and contentId
        // stay.
        player.ClearAllSchemeData();
        Assert.Equal(["Main.Episode1", "contentId"], save.GetIterator().Select(pair => pair.Key));
    }

    [Theory]
    [InlineData("en-GB", "English", "eng")]
    [InlineData("zh", "Chinese", "zho")]
    [InlineData("zh-TW", "ChineseTraditional", "")]
    [InlineData("hr-HR", "SerboCroatian", "")]
    [InlineData("tlh", "Unknown", "")]
    public void The_server_is_told_the_language_by_its_own_names(string language, string name, string locale)
    {
        stage.Get<Device>().Language = language;
        // Load sends the request at once, so its fields can be read without an answer.
        player.Load(null!, null);
        Assert.Equal((name, locale), (server.Sent["language"], server.Sent["locale"]));
    }

    [Fact]
    public void Signing_in_again_leaves_nothing_of_the_last_time()
    {
        // The added text begins with a comma because SignIn puts it behind the last field of the
        // user object.
        SignIn(""","leaderboardData":{"currentTier":"gold","tierHistory":[{"tier":"tin","rank":3}]}""");
        Assert.Equal(("gold", 1), (player.UserRewardedLeaderboardCurrentTier, player.TierHistory.Count));

        player.Cleanup();
        SignIn("");
        Assert.Equal((null, 0, 7), (player.UserRewardedLeaderboardCurrentTier, player.TierHistory.Count, player.userID));
    }

    [Fact]
    public void A_running_game_takes_over_no_other_session()
    {
        var errors = new List<BackendResponseError>();
        player.onUserDataLoadError = (error, _) => errors.Add(error);
        SignIn("");
        // No Cleanup came before this, so the other session key is reported as an error and k
        // stays. After Cleanup a new key is accepted and the count of errors remains 1.
        SignIn("", session: "of another game");
        Assert.Equal((1, "k"), (errors.Count, player.sessionKey));

        player.Cleanup();
        SignIn("", session: "of the next start");
        Assert.Equal((1, "of the next start"), (errors.Count, player.sessionKey));
    }

    [Theory]
    [InlineData("""{"user":{"contentId":null}}""", "MalformedData [VantorUserData] Could not find 'sessionKey' key")]
    [InlineData("""{"user":{"uid":"me","sessionKey":"k","contentId":null,"isNew":true}}""", "MalformedData")]
    [InlineData("""{"user":[]}""", "MalformedData")]
    public void A_sign_in_that_can_not_be_read_is_refused(string reply, string expected)
    {
        var errors = new List<string>();
        player.onUserDataLoadError = (error, message) => errors.Add($"{error} {message}");
        player.Load(null!, _ => errors.Add("loaded"));
        server.Answer(reply);

        // The first reply has no session key, the second has a text as uid and the third an array
        // as user. Each must give one error, and the loaded callback must not add a second entry.
        Assert.StartsWith(expected, Assert.Single(errors));
    }

    [Theory]
    [InlineData("", "VantorContent2")]
    [InlineData(""","contentIdUpdated":true""", "VantorContent1")]
    public void The_content_chosen_before_a_restart_is_played_once_unless_it_is_over(string more, string expected)
    {
        // The override is used up by the first sign-in, so the second one returns to the saved
        // VantorContent1. When the server says that the content was updated, the override is
        // passed over already the first time.
        VantorLoadUtility.SetContentOverride("VantorContent2");
        save.SetString("contentId", "VantorContent1");
        SignIn(more);
        Assert.Equal(expected, player.contentId);

        SignIn("");
        Assert.Equal("VantorContent1", player.contentId);
    }

    [Fact]
    public void The_newest_seed_token_is_the_players()
    {
        SignIn("");
        SignIn("");
        // After two sign-ins without Cleanup the player must still follow the tokens told later,
        // and the last one, 9, counts.
        server.TellSeedToken(8);
        server.TellSeedToken(9);
        Assert.Equal(9, player.seedToken);
    }

    /// <summary>
    /// Leaves the user object open after playfabData, adds the extra fields and then closes it; the
    /// extra text is therefore empty or starts with a comma.
    /// </summary>
    private void SignIn(string more, string session = "k")
    {
        player.Load(null!, null);
        server.Answer(
            $$"""{"user":{"uid":7,"sessionKey":"{{session}}","contentId":null,"isNew":true,"seedToken":1,"playfabData":{"eventName":"","statisticName":"","leaderboardVersion":null}"""
                + more
                + """},"playfabMetaData":{"leaderboardStatisticName":""}}"""
        );
    }
}
