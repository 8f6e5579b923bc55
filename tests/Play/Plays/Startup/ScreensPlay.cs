using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

public static class ScreensPlay
{
    [Play("Escape leads back from another screen, asks whether to quit, and closes that question again")]
    public static void BackKey(Player player)
    {
        var screens = Start(player).Screens.screenController;
        screens.ShowScreen(ScreenId.Store);
        player.SeeNo<SchemeScreenView>();

        player.Escape();
        player.See<SchemeScreenView>();
        Assert.Equal((ScreenId.Store, ScreenId.Scheme), (screens.prevScreen, screens.currentScreen));

        player.Escape();
        player.See<QuitDialog>();
        player.Wait(0.5f);
        player.Escape();
        player.SeeNo<QuitDialog>();
    }

    [Play("Errors come one at a time, a fatal one pushes a harmless one aside, and its button starts the game again")]
    public static void Errors(Player player)
    {
        var game = Start(player);
        var dialogs = game.Screens.dialogManager;
        game.HandleError("The first", isFatal: false, BackendResponseError.ConnectionLoss, "");
        game.HandleError("The second", isFatal: false, BackendResponseError.ConnectionLoss, "");
        player.Wait(0.5f);
        player.Escape();
        player.Wait(1);
        Assert.Equal(1, dialogs.activeDialogCount);

        player.ExpectError("A fault somewhere");
        Log.Exception(new InvalidOperationException("A fault somewhere"), game);
        player.See("Something Happened");
        Assert.Equal(1, dialogs.activeDialogCount);
        player.Wait(0.5f);
        player.Shot("fatal");

        player.Escape();
        player.WaitUntil(() => !game.IsInGame, "reset");
        player.Shot("cover");
        player.WaitUntil(() => game.IsInGame, "game after the reset");
        player.See("Bottle Returns");
    }

    private static Loader Start(Player player)
    {
        var server = new GameServer(Path.Combine(player.Stage.Get<DataFolders>().Package, "content"), new Random(1));
        var game = player.StartGame(InProcessTransport.Connect(player.Stage, server));
        player.Wait(1.5f);
        return game;
    }
}
