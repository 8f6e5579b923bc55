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

    /// <summary>Its window on the right of the game is lit.</summary>
    private static Colour ColourOfBakery(Player player)
    {
        using var picture = player.Stage.Get<Screen>().CaptureWindow();
        return picture.GetPixel(picture.Width * 7 / 10, picture.Height * 8 / 10);
    }
}
