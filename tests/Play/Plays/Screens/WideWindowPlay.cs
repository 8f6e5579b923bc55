using Tessaro.Engine;

namespace Vantor.Play;

public static class WideWindowPlay
{
    [Play(
        "A maximised window shows the alley beside the game from the title on, dark behind a dialog, which a click there closes"
    )]
    public static void WideWindow(Player player)
    {
        player.Load(Saves.AfterTutorial);
        player.Resize(1920, 1080);
        player.Server.Delay("getContentData", seconds: 2, times: 1);
        player.Launch();
        player.See("61%");
        player.SeeNo<LoadingSceneController>();
        player.Shot("title");
        var bakery = ColourOfBakery(player);
        player.WaitForGame();
        player.Wait(1);
        player.Shot("alley");
        Assert.Equal(bakery, ColourOfBakery(player));

        player.Escape();
        player.See<QuitDialog>();
        player.Wait(0.5f);
        player.Shot("dialog");
        Assert.True(ColourOfBakery(player).R < bakery.R);

        player.TapAt(-0.5f, 0.9f);
        player.SeeNo<QuitDialog>();
        player.Wait(0.5f);
        Assert.Equal(bakery, ColourOfBakery(player));
    }

    [Play("The fair has tents of its own beside the game, from its title on, and the way home leads back to the alley's houses")]
    public static void WideFair(Player player)
    {
        player.Start(Saves.Season3);
        player.Resize(1920, 1080);
        player.SeeNo<LoadingSceneController>();
        var bakery = ColourOfBakery(player);
        player.GoToAnnouncement();
        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.Tap("fairBubble");
        player.Tap("entryButton");
        player.See<EmbeddedEventTitleScreen>();
        player.Shot("title");
        var tent = ColourOfBakery(player);
        Assert.NotEqual(bakery, tent);

        player.WaitForFair();
        player.Wait(1);
        player.Shot("fair");
        Assert.Equal(tent, ColourOfBakery(player));

        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        player.Wait(1);
        Assert.Equal(bakery, ColourOfBakery(player));
    }

    [Play("The houses beside the game go dark for a scene and for a commercial, and are lit again afterwards")]
    public static void WideStory(Player player)
    {
        player.Start(Saves.Season3);
        player.Resize(1920, 1080);
        player.Wait(1);
        var bakery = ColourOfBakery(player);
        player.Rehearse(PlotpointSequenceFormat.Scene, player.Picture());
        player.Wait(1);
        player.Shot("scene");
        Assert.True(ColourOfBakery(player).R < bakery.R);
        player.Tap("storyNext");
        player.SeeNo<VantorPlotpoint>();
        player.Wait(1);
        Assert.Equal(bakery, ColourOfBakery(player));

        player.Tap("adButton/button");
        player.Tap("watchButton");
        player.See<CommercialView>();
        player.Wait(1);
        player.Shot("commercial");
        Assert.True(ColourOfBakery(player).R < bakery.R);
    }

    /// <summary>Its window on the right of the game is lit.</summary>
    private static Colour ColourOfBakery(Player player)
    {
        using var picture = player.Stage.Get<Screen>().CaptureWindow();
        return picture.GetPixel(picture.Width * 7 / 10, picture.Height * 8 / 10);
    }
}
