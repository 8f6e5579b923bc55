using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server.Tests;

public sealed class GameServerTests : IDisposable
{
    private readonly ChangedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_gets_the_starting_amounts_once()
    {
        var state = game.Begin("VantorContent1");
        Assert.Equal(
            (20, 1, true),
            (
                (double)state["Currency2.amount"]!,
                (double)state["VantorContent1.Currency101.amount"]!,
                (bool)state["VantorContent1.Currency101.isUnlocked"]!
            )
        );

        Assert.Equal(20, (double)game.Begin("VantorContent1")["Currency2.amount"]!);
    }

    [Fact]
    public void An_event_leaves_the_main_game_as_it_was_and_shares_what_both_use()
    {
        game.Begin("VantorContent1");
        game.Send("a", game.Actions("Buy"), """{"VantorContent1.scene.viewed":"true","Currency2.amount":"20","uid":"1"}""");

        var fair = game.Begin("VantorContent2");
        Assert.Equal(40, (double)fair["Currency2.amount"]!);
        Assert.DoesNotContain(fair, entry => entry.Key.StartsWith("VantorContent1", StringComparison.Ordinal));

        game.Save("b", """{"VantorContent1.Currency1.amount":"999","Currency2.amount":"40"}""");
        var main = game.Begin("VantorContent1");
        Assert.Equal(
            (40, 90, true, false),
            (
                (int)main["Currency2.amount"]!,
                (int)main["VantorContent1.Currency1.amount"]!,
                (bool)main["VantorContent1.scene.viewed"]!,
                main.ContainsKey("uid")
            )
        );
    }

    [Fact]
    public void A_batch_that_comes_twice_counts_once()
    {
        game.Begin("VantorContent1");
        var actions = game.Actions("Buy, Customers 1");

        var reply = Send();
        Assert.Equal(-12, (double)reply["results"]!["overflow"]!["VantorContent1.Currency1.amount"]!["delta"]!);
        Assert.Equal(reply.ToJsonString(), Send().ToJsonString());
        game.WithPlayer(player => Assert.Equal("88", player.State["VantorContent1.Currency1.amount"]));

        JsonObject Send() => game.Send("a", actions, """{"VantorContent1.Currency1.amount":"100"}""");
    }

    /// <summary>The player begins with 100 cash, a cycle pays 8 in two seconds, each customer costs 2.</summary>
    [Theory]
    [InlineData("Buy", "90", null)]
    [InlineData("Buy", "9000", -8910.0)]
    [InlineData("Buy, Wait 10, Collect 5", "130", null)]
    [InlineData("Buy, Wait 10, Collect 500", "4090", -3960.0)]
    [InlineData("Buy, Customers 3", "84", null)]
    [InlineData("Buy, Customers 3", "88", -4.0)]
    [InlineData("Buy, Buy", "90", null)]
    [InlineData("Buy", "NaN", 90.0)]
    public void What_the_player_has_is_what_the_actions_cost_and_pay(string deeds, string sent, double? correction)
    {
        game.Begin("VantorContent1");
        var reply = game.Send("a", game.Actions(deeds), $$"""{"VantorContent1.Currency1.amount":"{{sent}}"}""");
        Assert.Equal(correction, (double?)reply["results"]!["overflow"]!["VantorContent1.Currency1.amount"]?["delta"]);
    }

    [Theory]
    [InlineData("Buy, Customers 1, Breakpoint 1", 5)]
    [InlineData("Buy, Customers 1, Breakpoint 1, Breakpoint 1", 5)]
    [InlineData("Buy, Breakpoint 1", 0)]
    public void A_breakpoint_pays_once_and_only_when_it_is_reached(string deeds, int cards)
    {
        game.Begin("VantorContent1");
        game.Send("a", game.Actions(deeds), """{"VantorContent1.Currency301.amount":"5000"}""");
        game.Send("b", game.Actions("Breakpoint 1"), """{"VantorContent1.Currency301.amount":"5000"}""");
        game.WithPlayer(player => Assert.Equal($"{cards}", player.State["VantorContent1.Currency301.amount"]));
    }

    [Theory]
    [InlineData("Fly")]
    [InlineData("Buy, Customers 60")]
    [InlineData("Customers -1")]
    [InlineData("Burn")]
    [InlineData("Upgrade 999")]
    [InlineData("NewUserAction")]
    [InlineData("BeginContent, BeginContent")]
    public void What_no_game_does_is_refused_as_a_whole(string deeds)
    {
        game.Begin("VantorContent1");
        Assert.Equal("INVALID_ACTIONS", (string?)game.Send("a", game.Actions("Buy, " + deeds), """{"x":"1"}""")["error"]);
        game.WithPlayer(player => Assert.Null(player.State["x"]));
    }

    [Fact]
    public void A_stored_state_that_can_not_be_read_keeps_its_amounts_and_takes_the_rest()
    {
        game.Begin("VantorContent1");
        game.WithPlayer(player => player.State["VantorContent1.currentSeasonIndex"] = "broken");
        game.Do("Buy", """{"VantorContent1.currentSeasonIndex":"0","Currency2.amount":"999999","x":"1"}""");
        Assert.Equal(("20", "1"), (game["Currency2.amount"], game["x"]));
    }

    /// <summary>The game sends a batch again after an error of the server, and only then.</summary>
    [Theory]
    [InlineData("held")]
    [InlineData("damaged")]
    [InlineData("missing")]
    public void A_batch_waits_for_a_season_that_can_not_be_read_for_a_moment(string trouble)
    {
        game.Begin("VantorContent1");
        var file = Path.Combine(game.ContentFolder, "episodes/episode_episode1.bytes");
        var season = File.ReadAllBytes(file);
        if (trouble == "damaged")
            File.WriteAllBytes(file, season[..(season.Length / 2)]);
        if (trouble == "missing")
            File.Delete(file);
        using (trouble == "held" ? File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null)
            Assert.Equal("SERVER_ERROR", (string?)Send()["error"]);

        File.WriteAllBytes(file, season);
        Assert.Equal(1, (int)Send()["success"]!);
        Assert.Equal("90", game["VantorContent1.Currency1.amount"]);

        JsonObject Send() => game.Send("a", game.Actions("Buy"), """{"VantorContent1.Currency1.amount":"90"}""");
    }

    /// <summary>Each key is a row of the database, so many tiny ones keep everybody else waiting.</summary>
    [Fact]
    public void A_state_of_far_more_keys_than_any_game_has_is_refused()
    {
        game.Begin("VantorContent1");
        Assert.Equal("MALFORMED_DATA", Save(Enumerable.Range(0, 20_000).Select(number => $"{number}")));
        Assert.Null(Save(Enumerable.Range(0, 500).Select(number => $"VantorContent1.Episode8Seq{number}.viewed")));

        string? Save(IEnumerable<string> keys) =>
            (string?)game.Save(keys.First(), JsonSerializer.Serialize(keys.ToDictionary(key => key, _ => "1")))["error"];
    }

    [Fact]
    public void Content_that_comes_late_is_found()
    {
        var file = Directory.GetFiles(game.ContentFolder, "content_vantorcontent1*", SearchOption.AllDirectories).Single();
        File.Move(file, file + ".away");
        Assert.Equal(
            "DOCUMENT_NOT_FOUND",
            (string?)game.Call("gacha/getDiceBag", new() { ["rewardId"] = "Crate", ["contentId"] = "VantorContent1" })["error"]
        );

        File.Move(file + ".away", file);
        Assert.Equal(20, (double)game.Begin("VantorContent1")["Currency2.amount"]!);
    }

    /// <summary>Another program may hold the file just when the first player comes.</summary>
    [Fact]
    public void Settings_that_can_not_be_read_for_a_moment_keep_nobody_out_for_good()
    {
        var server = new GameServer(new ServerSettings { Content = game.ContentFolder }, new Random(1));
        var file = Path.Combine(game.ContentFolder, "settings.json");
        var settings = File.ReadAllText(file);
        File.WriteAllText(file, "{");
        Assert.Equal(0, SignIn());

        File.WriteAllText(file, settings);
        Assert.Equal(1, SignIn());

        int SignIn() =>
            (int)
                server.Answer("service/loadUser", new Dictionary<string, string> { ["platformId"] = "you" }, ChangedGame.Start)[
                    "success"
                ]!;
    }

    [Fact]
    public void A_message_comes_until_it_is_claimed_and_pays_once()
    {
        game.Begin("VantorContent1");
        var gifts = new Dictionary<string, double> { ["GoneSince"] = 1, ["Currency2"] = 50 };
        game.WithPlayer(player => player.Inbox.Send(MessageQueueType.credit, "Sorry!", gifts));

        const string Message =
            """{"1":{"type":"credit","message":"Sorry!","items":{"Currency":{"GoneSince":"1","Currency2":"50"}}}}""";
        for (var i = 0; i < 2; i++)
            Assert.Equal(Message, game.Call("service/getServerTime", [])["messages"]!.ToJsonString());

        for (var i = 0; i < 2; i++)
        {
            const string Claim =
                """[{"name":"ClaimMessageQueueAction","data":{"messageId":1,"skipRewards":false,"timestamp":0,"rewards":{}},"requiresResponse":false}]""";
            var reply = game.Send($"{i}", Claim, """{"Currency2.amount":"70"}""");
            Assert.Equal((null, 0), (reply["messages"], reply["results"]!["overflow"]!.AsObject().Count));
        }
    }

    [Theory]
    [InlineData("service/nothing", "", "PATH_NOT_FOUND")]
    [InlineData("service/saveUser", "", "MISSING_PARAMETERS")]
    [InlineData("gacha/getDiceBag", "VantorContent1", "DOCUMENT_NOT_FOUND")]
    [InlineData("gacha/getDiceBag", "vAnToRcOnTeNt1", "DOCUMENT_NOT_FOUND")]
    [InlineData("gacha/getDiceBag", "../etc", "MALFORMED_DATA")]
    public void What_the_server_does_not_have_it_refuses(string path, string contentId, string error)
    {
        var reply = game.Call(
            path,
            new() { ["rewardId"] = contentId == "VantorContent1" ? "Beer" : "Crate", ["contentId"] = contentId }
        );
        Assert.Equal((0, error), ((int)reply["success"]!, (string)reply["error"]!));
    }
}
