using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Vantor.Server.Tests;

/// <summary>Senders who bring more than the server can hold. Players don't notice them.</summary>
public sealed class FloodTests : IAsyncLifetime
{
    private const int LargestCall = 64 << 10;

    private readonly TestContent content = new();
    private OnlineServices services = null!;
    private GameClient game = null!;

    public Task InitializeAsync()
    {
        services = OnlineServices.Start(
            new ServerSettings
            {
                Content = content.Folder,
                Players = Path.Combine(content.Folder, "players.db"),
                LargestCall = LargestCall,
            }
        );
        game = new GameClient(services.Address, "me");
        return Task.CompletedTask;
    }

    public async Task DisposeAsync()
    {
        game.Dispose();
        await services.DisposeAsync();
        content.Dispose();
    }

    [Fact]
    public async Task Of_too_many_unfinished_calls_some_are_dropped()
    {
        const int Senders = 40;
        const int MostAtOnce = 4;
        var address = new Uri(services.Address);
        var lines = Enumerable.Range(0, Senders).Select(_ => new TcpClient(address.Host, address.Port)).ToArray();
        foreach (var line in lines)
            await line.GetStream()
                .WriteAsync(
                    Encoding.ASCII.GetBytes(
                        $"POST /service/saveUser HTTP/1.1\r\nHost: x\r\nContent-Length: {LargestCall}\r\n\r\n{new string('a', LargestCall - 1)}"
                    )
                );

        var dropped = lines
            .Select(line => Task.Run(() => Assert.ThrowsAny<IOException>(() => line.GetStream().ReadByte())))
            .ToArray();
        for (var waited = 0; waited < 100 && dropped.Count(line => line.IsCompleted) < Senders - MostAtOnce; waited++)
            await Task.Delay(100);
        Assert.Equal(Senders - MostAtOnce, dropped.Count(line => line.IsCompleted));
        await game.SignIn();

        foreach (var line in lines)
            line.Dispose();
    }

    [Fact]
    public async Task New_events_take_the_place_of_the_oldest()
    {
        services.Database.Write(database =>
            database.Execute(
                """
                WITH RECURSIVE old(number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM old WHERE number < 1500)
                INSERT INTO events SELECT number, number, hex(zeroblob(30000)), 0 FROM old
                """
            )
        );
        Assert.Equal(HttpStatusCode.OK, await Report("new"));

        var (bytes, newest) = services.Database.Read(database =>
            (
                database.Find("SELECT sum(length(event)) FROM events"),
                database.Find("SELECT event FROM events ORDER BY number DESC")
            )
        );
        Assert.InRange((long)bytes!, 50 << 20, 64 << 20);
        Assert.Contains("new", (string)newest!, StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_disk_that_is_nearly_full_is_left_to_the_saves()
    {
        services.Database.FreeSpace = () => 100 << 20;
        Assert.Equal(HttpStatusCode.ServiceUnavailable, await Report("extra"));
        await game.SignIn();

        services.Database.FreeSpace = () => 1 << 30;
        Assert.Equal(HttpStatusCode.OK, await Report("extra"));
    }

    [Fact]
    public void New_players_wait_while_far_too_many_come_and_nobody_else_does()
    {
        var time = TimeSpan.FromHours(1);
        services.Game.SteadyTime = () => time;
        Assert.Null(SignIn("friend"));
        Parallel.For(0, 1000, invented => SignIn($"{invented}"));
        Assert.InRange((long)services.Database.Read(database => database.Find("SELECT count(*) FROM players"))!, 300, 600);
        Assert.Equal("SERVER_MAINTENANCE", SignIn("new"));
        Assert.Null(SignIn("friend"));
        Assert.Null(SignIn("from another address", new Visitor()));

        time += TimeSpan.FromMinutes(1);
        services.Database.FreeSpace = () => 500 << 20; // all those who are known could fill it
        Assert.Equal("SERVER_MAINTENANCE", SignIn("new"));
        Assert.Null(SignIn("friend"));

        services.Database.FreeSpace = () => 1 << 30;
        Assert.Null(SignIn("new"));
    }

    [Fact]
    public void Visitors_are_told_apart_by_their_address_or_in_ipv6_by_their_network()
    {
        var visitors = new Visitors();
        Assert.Same(Of("2001:db8:1:2::1"), Of("2001:db8:1:2:3:4:5:6"));
        Assert.Same(Of("10.0.0.1"), Of("::ffff:10.0.0.1"));
        Assert.InRange(Enumerable.Range(1, 50).Select(host => Of($"10.0.0.{host}")).Distinct().Count(), 40, 50);

        Visitor Of(string address) => visitors[IPAddress.Parse(address)];
    }

    [Fact]
    public async Task Nobody_waits_for_players_who_delete_themselves()
    {
        await game.SignIn();
        services.Database.Copy();
        var leaving = Enumerable.Range(0, 40).Select(number => new GameClient(services.Address, $"{number}")).ToArray();
        foreach (var player in leaving)
            await player.SignIn();

        using var copy = SqliteCommands.Open(Path.Combine(content.Folder, "players.db.copy"));
        copy.Execute("BEGIN EXCLUSIVE");
        var deletions = leaving.Select(player => player.Call("service/deleteUserData")).ToArray();
        await game.Call("service/getServerTime");
        Assert.DoesNotContain(deletions, deletion => deletion.IsCompleted);

        copy.Execute("COMMIT");
        foreach (var deletion in deletions)
            Assert.Null((await deletion)["error"]);
        foreach (var player in leaving)
            player.Dispose();
    }

    [Fact]
    public void Only_so_many_players_stay_in_memory_and_first_of_all_those_who_play()
    {
        const int Letters = 2_000_000;
        using var database = new Database(null);
        var (accounts, players) = (new Accounts(database), new PlayerList(database));
        var friend = Play("friend");
        var invented = new List<WeakReference>();
        for (var i = 0; i < 50; i++)
        {
            invented.Add(Play($"{i}"));
            Play("friend");
        }

        GC.Collect();
        Assert.True(friend.IsAlive);
        Assert.InRange(invented.Count(player => player.IsAlive), 1, 40);
        Assert.Equal(Letters, players.Use(accounts.FindOrAdd("0"), DateTime.UtcNow, player => player.State["x"]!.Length));

        WeakReference Play(string device) => players.Use(accounts.FindOrAdd(device), DateTime.UtcNow, player =>
            {
                player.State["x"] ??= new string('x', Letters);
                return new WeakReference(player);
            });
    }

    private string? SignIn(string device, Visitor? visitor = null)
    {
        var fields = new CallFields(new Dictionary<string, string> { ["platformId"] = device }, visitor);
        return (string?)services.Game.Answer("service/loadUser", fields, DateTime.UtcNow)["error"];
    }

    private async Task<HttpStatusCode> Report(string name)
    {
        using var reply = await game.Report(new Dictionary<string, object> { ["name"] = name });
        return reply.StatusCode;
    }
}
