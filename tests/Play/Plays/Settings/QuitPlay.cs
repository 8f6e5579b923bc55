using Tessaro.Engine;

namespace Vantor.Play;

public static class QuitPlay
{
    [Play("Escape asks whether to quit: Stay and a click outside go back to the alley, and only Quit ends the game")]
    public static void Quit(Player player)
    {
        player.Start(Saves.New);
        var app = player.Stage.Get<AppState>();

        OpenDialog(player);
        player.Shot("question");
        player.CheckShapes<QuitDialog>();
        player.Tap("greenButton");
        player.SeeNo<QuitDialog>();

        OpenDialog(player);
        player.TapAt(0.5f, 0.1f);
        player.SeeNo<QuitDialog>();
        Assert.False(app.HasQuit);

        OpenDialog(player);
        player.Tap("redButton");
        Assert.True(app.HasQuit);
    }

    private static void OpenDialog(Player player)
    {
        player.Escape();
        player.See("Leaving Already?");
        player.Wait(0.5f);
    }
}
