using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Vantor.Server;

namespace Vantor.Play;

[Collection(nameof(RunsAlone))]
public static class SchemesPlay
{
    private const int LargestSeason = 7;

    [Play("Eight schemes at work at once, seen from the first to the last and back")]
    public static void EightSchemes(Player player)
    {
        var game = Open(player);
        player.See("Hole in the Wall");
        player.Wait(1);
        player.Shot("first");

        for (var screen = 0; screen < 5; screen++)
        {
            player.Drag("scroller", new Vector2(0, 600));
            player.Wait(1.5f);
            player.Shot($"scrolled-{screen + 1}");
        }

        player.See("Soup Exchange");
        game.Services.currencyManager.GetCurrency("Currency3").Set(0); // also for those out of sight
        player.Wait(2);
        game.Services.currencyManager.GetCurrency("Currency3").Set(1e18);
        player.Wait(2);

        player.Shot("an-arrow-to-the-first");
        player.Tap("notificationArrowButtonUp");
        player.Wait(1.5f);
        player.Tap("collectPayoutButton");
        game.End();
    }

    [Play("The screen comes and goes three hundred times, and leaves nothing behind")]
    public static void OpenAndClose(Player player)
    {
        var game = Open(player);
        var screen = game.Screens.screenController;
        var content = game.Logic.content!;
        Repeat(10);
        var (objects, bytes) = Count();

        Repeat(300);
        var (objectsAfter, bytesAfter) = Count();
        if (objectsAfter != objects)
            throw new PlayFailedException($"There were {objects} objects, now there are {objectsAfter}.");
        if (bytesAfter - bytes > 2_000_000)
            throw new PlayFailedException($"{bytesAfter - bytes} bytes more are in use than before.");

        game.End();

        void Repeat(int times)
        {
            for (var i = 0; i < times; i++)
            {
                screen.UnloadContent();
                player.Stage.Step(0.1);
                screen.LoadContent(content);
                player.Stage.Step(0.1);
            }
        }

        (int Objects, long Bytes) Count() => (Below(player.Stage.Root), GC.GetTotalMemory(forceFullCollection: true));
    }

    private static int Below(SceneObject root) => 1 + root.Children.Sum(Below);

    /// <summary>A player with all cards in the largest season, who has bought all of its schemes.</summary>
    private static Loader Open(Player player)
    {
        var server = new GameServer(Path.Combine(player.Stage.Get<DataFolders>().Package, "content"), new Random(1));
        var backend = InProcessTransport.Connect(player.Stage, server);
        server.WithPlayerOf(PlayerID.GetPlayerID(), known =>
        {
            known.State["VantorContent1.currentSeasonIndex"] = $"{LargestSeason}";
            for (var card = 101; card < 420; card++)
                (known.State[$"Currency{card}.isUnlocked"], known.State[$"Currency{card}.upgradeLevel"]) = ("true", "6");
        });

        var before = Loader.StartUnseen(new LocalContext(backend));
        player.Patience = 20;
        player.WaitUntil(() => before.Episode is not null, "season");
        server.WithPlayerOf(PlayerID.GetPlayerID(), known => known.Correct("VantorContent1.Currency3.amount", 1e18));
        before.Episode!.businesses[0].Buy(); // the gift comes with the answer to it
        player.WaitUntil(() => before.Services.currencyManager.GetCurrencyAmount("Currency3") > 1e17, "gift");
        foreach (var scheme in before.Episode.businesses)
        {
            scheme.Buy();
            scheme.IncrementProgression(60);
            if (scheme != before.Episode.businesses[0])
                scheme.Automate();
        }

        before.Services.actionManager.ForceProcessQueue(null);
        player.Wait(0.1f);
        before.End();

        return player.StartGame(backend);
    }
}
