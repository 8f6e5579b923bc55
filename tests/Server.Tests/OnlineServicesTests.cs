using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Tessaro.Services.Trackwell;

namespace Vantor.Server.Tests;

public sealed class OnlineServicesTests : IAsyncLifetime
{
    private readonly TestContent content = new();
    private OnlineServices services = null!;
    private GameClient game = null!;

    private string Players => Path.Combine(content.Folder, "players.db");

    public Task InitializeAsync()
    {
        Start();
        return game.SignIn();
    }

    public async Task DisposeAsync()
    {
        game.Dispose();
        await services.DisposeAsync();
        content.Dispose();
    }

    [Fact]
    public async Task A_call_comes_back_as_it_was_sent()
    {
        var odd = "a b/c~*()&=+%é";
        var reply = await game.Call("1.0/service/getServerTime", ("requestTime", odd));
        Assert.Equal((1, odd, true), ((int)reply["success"]!, (string)reply["requestTime"]!, (bool)reply["updateServerTime"]!));
        Assert.Equal(DateTime.UtcNow, DateTime.UnixEpoch.AddMilliseconds((long)reply["serverTime"]!), TimeSpan.FromMinutes(1));
    }

    [Fact]
    public async Task Nobody_speaks_for_a_player_without_the_secret_and_the_newest_session()
    {
        using var stranger = new GameClient(services.Address, "me", secret: "guessed") { SessionKey = game.SessionKey };
        Assert.Equal("INVALID_AUTH", await ErrorOf(stranger.Call("service/getServerTime", ("requestTime", "1"))));
        Assert.Equal(
            "INVALID_AUTH",
            await ErrorOf(game.Post("service/getServerTime", game.Sign().Replace("platformId=me", "platformId=you")))
        );
        Assert.Equal("INVALID_AUTH", await ErrorOf(game.Post("service/getServerTime", "platformId=me")));

        using var other = new GameClient(services.Address, "other") { SessionKey = game.SessionKey };
        Assert.Equal("INVALID_SESSION_KEY", await ErrorOf(other.Call("service/getServerTime", ("requestTime", "1"))));

        using var newer = new GameClient(services.Address, "me");
        await newer.SignIn();
        Assert.Equal("INVALID_SESSION_KEY", await ErrorOf(game.Call("service/getServerTime", ("requestTime", "1"))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_sign_in_that_arrives_after_its_own_repetition_leaves_the_session_alone(bool hasServerRestarted)
    {
        game.SessionKey = "";
        var signIn = game.Sign(("token", "t"));
        var session = game.SessionKey = (string)(await game.Post("service/loadUser", signIn))["user"]!["sessionKey"]!;
        await game.Call("service/getServerTime");
        if (hasServerRestarted)
        {
            await services.DisposeAsync();
            Start();
            game.SessionKey = session;
        }

        await game.Post("service/loadUser", signIn);
        Assert.Null(await ErrorOf(game.Call("service/getServerTime")));
    }

    [Fact]
    public async Task A_repeated_sign_in_leaves_the_session_alone_after_a_late_call_of_the_one_before()
    {
        var lateCall = game.Sign(("requestTime", "1"));
        game.SessionKey = "";
        var signIn = game.Sign(("token", "t"));
        game.SessionKey = (string)(await game.Post("service/loadUser", signIn))["user"]!["sessionKey"]!;
        await game.Call("service/getServerTime");

        Assert.Equal("INVALID_SESSION_KEY", await ErrorOf(game.Post("service/getServerTime", lateCall)));
        await game.Post("service/loadUser", signIn);
        Assert.Null(await ErrorOf(game.Call("service/getServerTime")));
    }

    [Fact]
    public async Task A_call_of_any_length_is_not_even_read()
    {
        using var line = new HttpClient { BaseAddress = new Uri(services.Address) };
        using var call = new HttpRequestMessage(HttpMethod.Post, "service/saveUser")
        {
            Content = new ByteArrayContent(new byte[new ServerSettings().LargestCall + 1]),
        };
        call.Headers.ExpectContinue = true;
        using var refused = await line.SendAsync(call);
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, refused.StatusCode);
    }

    [Fact]
    public async Task Content_files_come_as_they_are()
    {
        using var file = await game.Send("service/getContentData", game.Sign(("id", "VantorContent1")));
        Assert.Equal(
            File.ReadAllBytes(Path.Combine(content.Folder, "contents/content_vantorcontent1.bytes")),
            await file.Content.ReadAsByteArrayAsync()
        );

        using var missing = await game.Send("service/getContentData", game.Sign(("id", "VantorContent9")));
        Assert.Equal((HttpStatusCode.OK, 0), (missing.StatusCode, missing.Content.Headers.ContentLength));

        using var refused = await game.Send("service/getContentData", game.Sign(("id", "../../secrets")));
        Assert.Equal(HttpStatusCode.Forbidden, refused.StatusCode);
    }

    [Fact]
    public async Task Nothing_is_forgotten_when_the_server_starts_again()
    {
        const string State = """{"Currency2.amount":"7","VantorContent1.x":"é"}""";
        (string, string)[] batch =
        [
            ("token", "t"),
            ("actions", "[]"),
            ("userDelta", State),
            ("checksum", GameClient.Checksum(State)),
        ];
        var reply = await game.Call("service/saveUser", batch);

        var session = game.SessionKey;
        await services.DisposeAsync();
        Assert.DoesNotContain(session, System.Text.Encoding.Latin1.GetString(File.ReadAllBytes(Players)));
        Start();
        game.SessionKey = session;

        (reply["serverTime"], batch[2]) = (0, ("userDelta", "{}")); // the batch is known: its state isn't even looked at
        var repeated = await game.Call("service/saveUser", batch);
        repeated["serverTime"] = 0;
        Assert.Equal(reply.ToJsonString(), repeated.ToJsonString());
    }

    [Fact]
    public void A_server_without_content_does_not_start() =>
        Assert.Throws<FileNotFoundException>(() => OnlineServices.Start(new ServerSettings { Content = "nowhere" }));

    [Fact]
    public async Task A_server_that_cannot_start_lets_go_of_its_players()
    {
        var settings = new ServerSettings { Content = content.Folder, Players = Path.Combine(content.Folder, "others.db") };
        Assert.Throws<IOException>(() => OnlineServices.Start(settings with { Url = services.Address }));

        await using var started = OnlineServices.Start(settings);
    }

    [Fact]
    public async Task Bundles_are_measured_and_delivered_but_nothing_beside_them()
    {
        using var line = new HttpClient { BaseAddress = new Uri(services.Address) };
        using var head = await line.SendAsync(new(HttpMethod.Head, "AssetBundles/Android/1.0.0/Remote/global/art"));
        Assert.Equal((HttpStatusCode.OK, 3), (head.StatusCode, head.Content.Headers.ContentLength));
        Assert.Equal("art", await line.GetStringAsync("AssetBundles/Android/1.2/Remote/global/art"));

        foreach (var name in new[] { "..%2F..%2Fplayers.db", "Remote/global/art/" })
        {
            using var missing = await line.GetAsync($"AssetBundles/Android/1.0.0/{name}");
            Assert.Equal(HttpStatusCode.NotFound, missing.StatusCode);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4096)]
    public async Task Damaged_players_are_back_where_they_were_at_the_last_start(int soundBytes)
    {
        using (var second = new GameClient(services.Address, "second"))
            await second.SignIn();
        await services.DisposeAsync();
        Start();
        await services.DisposeAsync();
        File.WriteAllBytes(Players, [.. File.ReadAllBytes(Players).Take(soundBytes)]);

        Start();
        using var again = new GameClient(services.Address, "second");
        Assert.Equal("2", (await again.Call("service/loadUser"))["user"]!["uid"]!.ToString());
        Assert.Equal(soundBytes, new FileInfo($"{Players}.damaged").Length);
    }

    [Fact]
    public async Task A_running_game_is_told_when_the_server_has_gone_back_to_a_copy()
    {
        await services.DisposeAsync();
        var copy = File.ReadAllBytes(Players);
        Start();
        await game.SignIn();
        var running = game.SessionKey;
        await services.DisposeAsync();
        File.Delete(Players);
        File.WriteAllBytes($"{Players}.copy", copy);

        Start();
        game.SessionKey = running;
        Assert.Equal("UPDATED_BY_ULVO", await ErrorOf(game.Call("service/getServerTime", ("requestTime", "1"))));
        await game.SignIn();
        Assert.Null(await ErrorOf(game.Call("service/getServerTime", ("requestTime", "1"))));
    }

    [Fact]
    public async Task A_game_from_before_an_update_is_told_to_load_again()
    {
        var before = game.DataVersion = await AskVersion();
        await services.DisposeAsync();
        Start();
        Assert.Equal(before, await AskVersion());

        await services.DisposeAsync();
        File.AppendAllText(Path.Combine(content.Folder, "episodes/episode_episode1.bytes"), "\0");
        Start();
        game.DataVersion = before;
        Assert.Equal("DATA_OUT_OF_DATE", await ErrorOf(game.Call("service/loadUser")));

        game.DataVersion = await AskVersion();
        Assert.Null(await ErrorOf(game.Call("service/loadUser")));

        async Task<string> AskVersion() => (string)(await game.Call("service/getGameSettings"))["dataVersion"]!;
    }

    [Fact]
    public async Task No_file_holds_anything_of_a_deleted_player()
    {
        const string Name = "Mortimer Whiskers";
        await game.Call("service/updateUserFacebookId", ("facebookId", "7"), ("facebookName", Name));
        await services.DisposeAsync();
        Start();
        Assert.Equal(["players.db", "players.db.copy"], FilesWith(Name));

        await game.SignIn();
        await game.Call("service/deleteUserData");
        Assert.Empty(FilesWith(Name));

        IEnumerable<string> FilesWith(string text) =>
            from file in new DirectoryInfo(content.Folder).GetFiles("players.db*")
            where Read(file).Contains(text, StringComparison.Ordinal)
            orderby file.Name
            select file.Name;

        static string Read(FileInfo file)
        {
            using var reader = new StreamReader(
                file.Open(FileMode.Open, FileAccess.Read, FileShare.ReadWrite),
                System.Text.Encoding.Latin1
            );
            return reader.ReadToEnd();
        }
    }

    private void Start()
    {
        services = OnlineServices.Start(new ServerSettings { Content = content.Folder, Players = Players });
        game = new GameClient(services.Address, "me");
    }

    private static async Task<string?> ErrorOf(Task<System.Text.Json.Nodes.JsonObject> call) => (string?)(await call)["error"];
}
