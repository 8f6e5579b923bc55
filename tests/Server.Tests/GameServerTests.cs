using System.Text.Json.Nodes;

namespace Vantor.Server.Tests;

public sealed class GameServerTests : IDisposable
{
    private static readonly DateTime Now = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly TestContent content = new();
    private readonly GameServer server;
    private readonly string sessionKey = "";

    public GameServerTests()
    {
        server = new GameServer(content.Folder, new Random(1));
        sessionKey = (string)Call("service/loadUser", [])["user"]!["sessionKey"]!;
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_new_player_gets_the_starting_amounts_once()
    {
        var state = Begin("VantorContent1");
        Assert.Equal((20, 1, true), (
            (double)state["Currency2.amount"]!, (double)state["VantorContent1.Currency101.amount"]!, (bool)state["VantorContent1.Currency101.isUnlocked"]!));

        Assert.Equal(20, (double)Begin("VantorContent1")["Currency2.amount"]!);
    }

    [Fact]
    public void An_event_leaves_the_main_game_as_it_was_and_shares_what_both_use()
    {
        Begin("VantorContent1");
        Save("a", """{"VantorContent1.Currency1.amount":"12","VantorContent1.x.isAutomated":"true","Currency2.amount":"7","uid":"1"}""");

        var fair = Begin("VantorContent2");
        Assert.Equal(27, (double)fair["Currency2.amount"]!);
        Assert.False(fair.ContainsKey("VantorContent1.Currency1.amount"));

        Save("b", """{"VantorContent2.Currency1.amount":"5","Currency2.amount":"30"}""");
        var main = Begin("VantorContent1");
        Assert.Equal(
            """{"Currency2.amount":30,"VantorContent1.Currency1.amount":12,"VantorContent1.x.isAutomated":true}""", main.ToJsonString());
    }

    [Fact]
    public void A_batch_that_comes_twice_counts_once()
    {
        Begin("VantorContent1");
        server.Visit("me", player => player.Correct("VantorContent1.Currency1.amount", 100));

        var reply = Save("a", """{"VantorContent1.Currency1.amount":"12"}""");
        Assert.Equal(100, (double)reply["results"]!["overflow"]!["VantorContent1.Currency1.amount"]!["delta"]!);

        Assert.Equal(reply.ToJsonString(), Save("a", """{"VantorContent1.Currency1.amount":"12"}""").ToJsonString());
        server.Visit("me", player => Assert.Equal("112", player.State["VantorContent1.Currency1.amount"]));
    }

    [Fact]
    public void Crates_hold_money_and_cards_but_no_scheme_card_before_its_first_copy()
    {
        Assert.Equal(["Currency2", "Currency301"], RollCrates());
        Begin("VantorContent1");
        Assert.Equal(["Currency101", "Currency2", "Currency301"], RollCrates());
    }

    [Theory]
    [InlineData("service/nothing", "", "PATH_NOT_FOUND")]
    [InlineData("service/saveUser", "", "MISSING_PARAMETERS")]
    [InlineData("gacha/getDiceBag", "VantorContent1", "DOCUMENT_NOT_FOUND")]
    [InlineData("gacha/getDiceBag", "../etc", "MALFORMED_DATA")]
    public void What_the_server_does_not_have_it_refuses(string path, string contentId, string error)
    {
        var reply = Call(path, new() { ["rewardId"] = "Beer", ["contentId"] = contentId });
        Assert.Equal((0, error), ((int)reply["success"]!, (string)reply["error"]!));
    }

    private string[] RollCrates()
    {
        var fields = new Dictionary<string, string> { ["rewardId"] = "Crate", ["contentId"] = "VantorContent1" };
        return [.. Enumerable.Range(0, 20)
            .SelectMany(_ => Call("gacha/getDiceBag", fields)["dicebag"]!["0"]!["indexItemMap"]!.AsArray())
            .Select(result => (string)result!["currencyId"]!)
            .Distinct()
            .Order()];
    }

    private JsonObject Begin(string contentId)
    {
        var action = $$$"""[{"name":"VantorBeginContentAction","data":{"contentId":"{{{contentId}}}"},"requiresResponse":true}]""";
        return Send(Guid.NewGuid().ToString(), action, """{"Currency2.amount":"0"}""")["results"]!["actionData"]![0]!.AsObject();
    }

    private JsonObject Save(string token, string state) => Send(token, "[]", state);

    private JsonObject Call(string path, Dictionary<string, string> fields) =>
        server.Answer(path, new Dictionary<string, string>(fields) { ["platformId"] = "me", ["sessionKey"] = sessionKey }, Now);

    /// <summary>The reply as it arrives over a line.</summary>
    private JsonObject Send(string token, string actions, string state)
    {
        var fields = new Dictionary<string, string> { ["token"] = token, ["actions"] = actions, ["userDelta"] = state, ["checksum"] = GameClient.Checksum(state) };
        return JsonNode.Parse(Call("service/saveUser", fields).ToJsonString())!.AsObject();
    }
}
