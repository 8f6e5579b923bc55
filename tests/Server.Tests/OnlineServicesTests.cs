using System.Net;
using System.Threading.Tasks;

namespace Vantor.Server.Tests;

public sealed class OnlineServicesTests : IAsyncLifetime
{
    private readonly TestContent content = new();
    private OnlineServices services = null!;
    private GameClient game = null!;

    public Task InitializeAsync()
    {
        services = OnlineServices.Start(new ServerSettings { Content = content.Folder, Secrets = BackendSecrets.Read() });
        game = new GameClient(services.Address, "me");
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
        Assert.Equal("INVALID_AUTH", await ErrorOf(game.Post("service/getServerTime", game.Sign().Replace("platformId=me", "platformId=you"))));
        Assert.Equal("INVALID_AUTH", await ErrorOf(game.Post("service/getServerTime", "platformId=me")));

        using var other = new GameClient(services.Address, "other") { SessionKey = game.SessionKey };
        Assert.Equal("INVALID_SESSION_KEY", await ErrorOf(other.Call("service/getServerTime", ("requestTime", "1"))));

        using var newer = new GameClient(services.Address, "me");
        await newer.SignIn();
        Assert.Equal("INVALID_SESSION_KEY", await ErrorOf(game.Call("service/getServerTime", ("requestTime", "1"))));
    }

    [Fact]
    public async Task Content_files_come_as_they_are()
    {
        using var file = await game.Send("service/getContentData", game.Sign(("id", "VantorContent1")));
        Assert.Equal(File.ReadAllBytes(Path.Combine(content.Folder, "contents/content_vantorcontent1.bytes")), await file.Content.ReadAsByteArrayAsync());

        using var missing = await game.Send("service/getContentData", game.Sign(("id", "VantorContent9")));
        Assert.Equal((HttpStatusCode.OK, 0), (missing.StatusCode, missing.Content.Headers.ContentLength));

        using var refused = await game.Send("service/getContentData", game.Sign(("id", "../../secrets")));
        Assert.Equal(HttpStatusCode.Forbidden, refused.StatusCode);
    }

    private static async Task<string?> ErrorOf(Task<System.Text.Json.Nodes.JsonObject> call) => (string?)(await call)["error"];
}
