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
    public async Task One_visitor_can_have_many_lines_but_not_all()
    {
        var address = new Uri(services.Address);
        var lines = Enumerable.Range(0, 600).Select(_ => new TcpClient(address.Host, address.Port)).ToArray();
        var replies = lines.Select(line => line.GetStream().ReadAsync(new byte[1]).AsTask()).ToArray();
        for (var waited = 0; waited < 200 && replies.Count(reply => reply.IsCompleted) < 100; waited++)
            await Task.Delay(100);
        Assert.Equal(100, replies.Count(reply => reply.IsCompleted));

        var open = Array.FindIndex(replies, reply => !reply.IsCompleted); // a busy server takes them in any order
        await lines[open].GetStream().WriteAsync(Encoding.ASCII.GetBytes("GET /probe/1 HTTP/1.1\r\nHost: x\r\n\r\n"));
        Assert.Equal(1, await replies[open]);
        foreach (var line in lines)
            line.Dispose();
    }

    [Fact]
    public async Task Nobody_waits_for_who_does_not_read_the_replies()
    {
        const int Lines = 4; // their calls are as much as the server holds at once
        File.WriteAllBytes(Path.Combine(content.Folder, "contents/content_large.bytes"), new byte[8 << 20]);
        var settings = new ServerSettings
        {
            Content = content.Folder,
            Proxy = "127.0.0.1",
            LargestCall = LargestCall,
        };
        await using var server = OnlineServices.Start(settings);
        using var friend = new GameClient(server.Address, "friend");
        var call = Ask((int)settings.LargestCall - Ask(0).Length - 10);
        var lines = Enumerable.Range(0, Lines).Select(_ => new TcpClient { ReceiveBufferSize = 1 << 10 }).ToArray();
        await Task.WhenAll(lines.Select(SendAndReadOneByte));

        await friend.SignIn();
        foreach (var line in lines)
            line.Dispose();

        string Ask(int length) => friend.Sign(("id", "large"), ("actions", new('a', length)));

        async Task SendAndReadOneByte(TcpClient line)
        {
            await line.ConnectAsync(new Uri(server.Address).Host, new Uri(server.Address).Port);
            var head =
                $"POST /service/getContentData HTTP/1.1\r\nHost: x\r\nX-Forwarded-For: 10.0.0.1\r\nContent-Length: {call.Length}\r\n\r\n";
            await line.GetStream().WriteAsync(Encoding.ASCII.GetBytes(head + call));
            await line.GetStream().ReadExactlyAsync(new byte[1]);
        }
    }

    [Fact]
    public void New_players_wait_while_far_too_many_come_and_nobody_else_does()
    {
        var time = TimeSpan.FromHours(1);
        services.Game.Features.Players.SteadyTime = () => time;
        Assert.Null(SignIn("friend"));
        Parallel.For(0, 1000, invented => SignIn($"{invented}"));
        Assert.InRange((long)services.Database.Read(database => database.Find("SELECT count(*) FROM players"))!, 300, 600);
        Assert.Equal("SERVER_MAINTENANCE", SignIn("new"));
        Assert.Null(SignIn("friend"));
        Assert.Null(SignIn("from another address", new Visitor()));

        time += TimeSpan.FromMinutes(1);
        Assert.Null(SignIn("new"));
    }

    [Fact]
    public void Only_who_has_saved_a_game_keeps_room_on_the_disk()
    {
        services.Database.FreeSpace = () => 100 << 20;
        for (var invented = 0; invented < 100; invented++)
            Assert.Null(SignIn($"{invented}"));
        Assert.Null(SignIn("friend"));
        Save("friend");

        var saved = Enumerable.Range(0, 100).Count(invented => Record.Exception(() => Save($"{invented}")) is null);
        Assert.InRange(saved, 30, 50);
        Assert.Equal("SERVER_MAINTENANCE", SignIn("new"));
        Save("friend");

        void Save(string device) => services.Game.WithPlayerOf(device, player => player.State["x"] += new string('x', 10_000));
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
}
