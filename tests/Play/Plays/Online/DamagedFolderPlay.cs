using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;
using Vantor.Desktop;

namespace Vantor.Play;

public static class DamagedFolderPlay
{
    private const string FoundAgain = "Found You!";
    private const string BackToCopy = "Saved by the Spare";
    private const string NewGame = "We Looked Everywhere";
    private const string DiskFull = "The disk is full, here or on your friends' server";

    private static readonly Dictionary<string, string> NoticeForFile = new()
    {
        ["installation-id"] = FoundAgain,
        ["players.db"] = BackToCopy,
    };

    private static readonly (string Name, Action<string> Apply)[] Damages =
    [
        ("deleted", File.Delete),
        ("cut short", file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..(int)(new FileInfo(file).Length / 2)])),
        ("changed in one byte", ChangeOneByte),
    ];

    [Play("Each file of the data folder in turn is deleted, cut short and changed: the player gets the game back, and is told")]
    public static void DamagedFolder(Player player)
    {
        player.ExpectError("preferences");
        using var played = PlayFirstVisit(player);
        foreach (
            var file in Directory.GetFiles(played.Persistent, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        )
        {
            var name = Path.GetRelativePath(played.Persistent, file);
            foreach (var damage in Damages)
                Reopen(player, played, $"{name} {damage.Name}", NoticeForFile.GetValueOrDefault(name), folder =>
                    damage.Apply(Path.Combine(folder, name))
                );
        }

        Reopen(player, played, "both ids cut short", FoundAgain, folder => Cut(folder, "installation-id*"));
        Reopen(player, played, "both databases cut short", NewGame, folder => Cut(folder, "players.db*"));
    }

    [Play("The disk runs full in play: the game says so, also at the next try, and has lost nothing when there is room")]
    public static void FullDisk(Player player)
    {
        player.ExpectError("didn't take a batch");
        const string Refusal = $$"""{"success":0,"error":"COUCHBASE_EXCEPTION","message":"{{BackendErrorTexts.DiskFull}}"}""";
        player.Start(Saves.AfterTutorial);
        player.Server.Reply("saveUser", Refusal);
        player.Season.businesses[0].IncrementProgression(1);
        var customers = player.Season.businesses[0].businessSavedData.progression;
        player.LetPass(TimeSpan.FromSeconds(10));
        Confirm("in-game");

        player.See(DiskFull);
        player.Server.Recover();
        player.Server.Reply("loadUser", Refusal);
        Confirm("again");

        player.See(DiskFull);
        player.Server.Recover();
        Confirm("at-start");
        player.WaitForGame();
        Assert.Equal(customers, player.Season.businesses[0].businessSavedData.progression);

        void Confirm(string place)
        {
            player.See(DiskFull);
            player.See("The Disk Is Full");
            player.Wait(1);
            player.Shot(place);
            player.Escape();
            player.SeeNo(DiskFull);
        }
    }

    private static DataFolders PlayFirstVisit(Player player)
    {
        var folders = new DataFolders();
        using (var game = Open(player, folders.Persistent))
            game.Loader!.Episode!.businesses[0].Buy();
        player.NewStage();
        return folders;
    }

    private static void Reopen(Player player, DataFolders played, string damage, string? notice, Action<string> applyDamage)
    {
        using var folders = new DataFolders();
        Folders.Copy(played.Persistent, folders.Persistent);
        applyDamage(folders.Persistent);
        using (var game = Open(player, folders.Persistent))
        {
            RequireGame(game, isKept: notice != NewGame, damage);
            player.Wait(0.5f);
            var shown = Array.Find([FoundAgain, BackToCopy, NewGame], player.Sees);
            if (shown != notice)
                throw new PlayFailedException($"With {damage} the screen says \"{shown}\" instead of \"{notice}\".");
            if (notice is not null)
                player.Shot(damage.Replace(' ', '-'));
        }

        player.NewStage();
    }

    /// <summary>Runs the program with its own server, which keeps its database in the data folder.</summary>
    private static DesktopGame Open(Player player, string folder)
    {
        var stage = player.NewStage();
        stage.Set(new DataFolders(folder));
        stage.Set<HttpTransport>(new BlockingTransport(stage.Get<HttpTransport>()));
        var game = new DesktopGame(stage, "");
        game.Start();
        while (game is { Loader: null, Failure: null })
        {
            Thread.Sleep(1); // the server starts in another thread
            stage.Step(0.01, isShown: false);
        }

        WaitForGame(player, game);
        return game;
    }

    private static void WaitForGame(Player player, DesktopGame game)
    {
        for (var second = 0.0; game.Loader is not { IsInGame: true }; second += 0.1)
        {
            if (game.Failure is not null || second > 60)
                throw new PlayFailedException($"The game doesn't start. {game.Failure?.Message}");
            if (player.CanTap("agreeButton"))
                player.Tap("agreeButton");
            player.Wait(0.1f);
        }
    }

    private static void RequireGame(DesktopGame game, bool isKept, string damage)
    {
        if (game.Loader!.Episode!.businesses[0].businessSavedData.isPurchased != isKept)
            throw new PlayFailedException($"With {damage} the player {(isKept ? "has lost the game" : "still has a game")}.");
    }

    /// <summary>In a database it hits a saved value, which SQLite itself doesn't notice.</summary>
    private static void ChangeOneByte(string file)
    {
        var bytes = File.ReadAllBytes(file);
        var value = bytes.AsSpan().IndexOf("Currency1.amount"u8);
        if (bytes.Length > 0)
            bytes[value < 0 ? bytes.Length / 2 : value + "Currency1.amount".Length] ^= 1;
        File.WriteAllBytes(file, bytes);
    }

    private static void Cut(string folder, string pattern)
    {
        foreach (var file in Directory.GetFiles(folder, pattern))
            Damages[1].Apply(file);
    }
}

/// <summary>A connection with one call at a time, so that the server gets them in the same order in every run.</summary>
internal sealed class BlockingTransport(HttpTransport inner) : HttpTransport
{
    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        var answer = inner.Send(request, stop);
        ((IAsyncResult)answer).AsyncWaitHandle.WaitOne(); // waits without throwing: the caller handles a failure
        return answer;
    }
}
