using System.Text.Json.Nodes;

namespace Vantor.Server.Tests;

/// <summary>A player on two devices, and what the game service, deletion and reset do to the two games.</summary>
public sealed class AccountTests : IDisposable
{
    private static readonly DateTime Start = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly TestContent content = new();
    private readonly GameServer server;
    private readonly Dictionary<string, string> sessions = [];

    public AccountTests()
    {
        server = new GameServer(new ServerSettings { Content = content.Folder }, new Random(1));
        SignIn("old");
        server.WithPlayerOf("old", player =>
            (player.State["Currency2.amount"], player.State["VantorContent1.totalSeasonsCompleted"]) = ("70.5", "3")
        );
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void An_id_that_leads_to_another_game_asks_which_one_to_go_on_with()
    {
        Assert.Null(Link("old", "")["gameServiceUserDetails"]);
        Assert.True((bool)Call("old", "service/isUIDLinked", ("uid", Uid("old")), ("gameServiceId", "g"))["isLinked"]!);

        SignIn("new");
        Assert.False((bool)Call("new", "service/isUIDLinked", ("uid", Uid("new")), ("gameServiceId", "g"))["isLinked"]!);
        var other = Link("new", "")["gameServiceUserDetails"]!;
        Assert.Equal((Uid("old"), 3, 70), ($"{other["uid"]}", (int)other["totalSeasonsCompleted"]!, (int)other["beer"]!));
        Assert.NotEqual(Uid("old"), Uid("new"));

        Link("new", "gameService");
        Assert.Equal(1, (int)Call("new", "service/getServerTime")["success"]!); // the game still runs: only the next start changes players
        SignIn("new");
        Assert.Equal(Uid("old"), Uid("new"));
    }

    [Fact]
    public void An_id_can_be_moved_to_the_game_of_this_device()
    {
        Link("old", "");
        SignIn("new");
        Link("new", "platform");

        Assert.NotEqual(Uid("old"), Uid("new"));
        Assert.True((bool)Call("new", "service/isUIDLinked", ("uid", Uid("new")), ("gameServiceId", "g"))["isLinked"]!);
    }

    [Fact]
    public void A_running_game_that_signs_in_again_keeps_its_player_and_lets_nobody_else_in()
    {
        Link("old", "");
        SignIn("new");
        var running = Uid("new");
        Link("new", "gameService");

        var again = Call("new", "service/loadUser")["user"]!;
        Assert.Equal((running, sessions["new"]), ($"{again["uid"]}", (string?)again["sessionKey"]));
        sessions["stranger"] = sessions["new"];
        Assert.Equal("INVALID_SESSION_KEY", (string?)Call("stranger", "service/loadUser")["error"]);

        SignIn("new");
        Assert.Equal(Uid("old"), Uid("new"));
    }

    [Fact]
    public void A_game_that_was_left_open_ends_no_session_by_itself()
    {
        Link("old", "");
        SignIn("new");
        Link("new", "gameService");
        SignIn("new"); // from now on, the player is here

        Assert.Equal("INVALID_SESSION_KEY", (string?)Call("old", "service/loadUser")["error"]);
        Assert.Equal(1, (int)Call("new", "service/getServerTime")["success"]!);
    }

    [Theory]
    [InlineData("gameService", "platform")]
    [InlineData("platform", "gameService")]
    public void A_choice_whose_answer_was_lost_can_be_followed_by_the_other_one(string lost, string last)
    {
        Link("old", "");
        SignIn("new");
        var (old, running) = (Uid("old"), Uid("new"));
        Link("new", lost);
        Link("new", last);

        SignIn("new");
        SignIn("third");
        var owner = $"{Link("third", "")["gameServiceUserDetails"]!["uid"]}";
        var kept = last == "platform" ? running : old;
        Assert.Equal((kept, kept), (Uid("new"), owner));
        Assert.Equal(old, Uid("old"));
    }

    [Fact]
    public void Earlier_codes_stay_good_and_a_program_that_makes_up_codes_fills_nothing()
    {
        Link("old", "", "written down");
        Link("old", "", "0"); // after lost preferences
        Assert.True(IsKnown("written down"));

        SignIn("other");
        Link("other", "", "theirs");
        for (var code = 0; code < 50; code++)
        {
            Link("old", "", $"{code}");
            Assert.True(IsKnown($"{code}"));
        }

        Assert.Equal(20, Enumerable.Range(0, 50).Select(code => $"{code}").Append("written down").Count(IsKnown));
        Assert.True(IsKnown("theirs"));

        bool IsKnown(string code) => (bool)Call("old", "service/isAccountCodeKnown", ("code", code))["isKnown"]!;
    }

    [Theory]
    [InlineData("service/resetUser")]
    [InlineData("service/deleteUserData")]
    public void What_a_running_game_sends_does_not_bring_back_what_is_gone(string path)
    {
        Call("old", path);
        var reply = Call(
            "old",
            "service/saveUser",
            ("token", "t"),
            ("actions", "[]"),
            ("userDelta", """{"Currency2.amount":"70"}"""),
            ("checksum", GameClient.Checksum("""{"a":"70"}"""))
        );
        Assert.Equal(1, (int)reply["success"]!);

        SignIn("old");
        server.WithPlayerOf("old", player => Assert.Null(player.State["Currency2.amount"]));
    }

    private JsonObject Link(string device, string selected, string code = "g") =>
        Call(
            device,
            "service/linkGameServiceId",
            ("gameServiceId", code),
            ("gameServiceName", "games"),
            ("selectedAccount", selected),
            ("forceAccountLink", selected.Length > 0 ? "true" : "false")
        );

    private string Uid(string device)
    {
        var uid = "";
        server.WithPlayerOf(device, player => uid = $"{player.Uid}");
        return uid;
    }

    private void SignIn(string device)
    {
        var reply = server.Answer("service/loadUser", new Dictionary<string, string> { ["platformId"] = device }, Start);
        sessions[device] = (string)reply["user"]!["sessionKey"]!;
    }

    private JsonObject Call(string device, string path, params (string Name, string Value)[] fields)
    {
        (string, string)[] identity = [("platformId", device), ("sessionKey", sessions[device])];
        return server.Answer(path, fields.Concat(identity).ToDictionary(field => field.Item1, field => field.Item2), Start);
    }
}
