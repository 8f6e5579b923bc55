using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

[Collection(nameof(RunsAlone))]
public static class SchemesPlay
{
    [Play("Eight schemes at work at once, seen from the first to the last and back")]
    public static void EightSchemes(Player player)
    {
        StartWithAllSchemes(player);
        player.See(player.NameOf(player.Season.businesses[0]));
        player.Wait(1);
        player.Shot("first");

        for (var screen = 0; screen < 5; screen++)
        {
            player.Drag("scroller", new Vector2(0, 600));
            player.Wait(1.5f);
            player.Shot($"scrolled-{screen + 1}");
        }

        player.See(player.NameOf(player.Season.businesses[^1]));
        player.SetAmount(CurrencyIds.Cash, 0); // schemes out of sight must follow the balance too
        player.Wait(2);
        player.SetAmount(CurrencyIds.Cash, 1e18);
        player.Wait(2);

        player.Shot("an-arrow-to-the-first");
        player.Tap("notificationArrowButtonUp");
        player.Wait(1.5f);
        player.Tap("collectPayoutButton");
    }

    [Play("The screen comes and goes three hundred times, and leaves nothing behind")]
    public static void OpenAndClose(Player player)
    {
        StartWithAllSchemes(player);
        var screen = player.Services.screenController;
        var content = player.Game.Logic.content!;
        Repeat(10);
        var (objects, bytes) = Count();

        Repeat(300);
        var (objectsAfter, bytesAfter) = Count();
        if (objectsAfter != objects)
            throw new PlayFailedException($"There were {objects} objects, now there are {objectsAfter}.");
        if (bytesAfter - bytes > 2_000_000)
            throw new PlayFailedException($"{bytesAfter - bytes} bytes more are in use than before.");

        void Repeat(int times)
        {
            for (var i = 0; i < times; i++)
            {
                screen.UnloadContent();
                player.Stage.Step(0.1);
                var isLoaded = false;
                screen.LoadContent(content, () => isLoaded = true);
                while (!isLoaded)
                    player.Stage.Step(0);
                player.Stage.Step(0.1);
            }
        }

        (int Objects, long Bytes) Count() => (Below(player.Stage.Root), GC.GetTotalMemory(forceFullCollection: true));
    }

    private static int Below(SceneObject root) => 1 + root.Children.Sum(Below);

    /// <summary>Starts in the largest season, buys all of its schemes, and automates all but the first.</summary>
    private static void StartWithAllSchemes(Player player)
    {
        player.Start(Saves.Season8);
        player.SetAmount(CurrencyIds.Cash, 1e18);
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies())
        {
            while (card.currentLevel < 6 && card.CanUpgrade())
                card.Upgrade();
        }

        foreach (var scheme in player.Season.businesses)
        {
            scheme.Buy();
            scheme.IncrementProgression(60);
            if (scheme != player.Season.businesses[0])
                scheme.Automate();
        }

        player.CloseAndRestart(); // skips the celebrations of all those purchases
    }
}
