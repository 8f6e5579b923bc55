using Tessaro.Engine;

namespace Vantor.Play;

public static class StartUpPlay
{
    [Play("A new player, a returning one, and one who has to download the bundles of a separate server")]
    public static void StartUp(Player player)
    {
        StartAsNewPlayer(player);
        player.Close();
        ComeBack(player);
        player.Close();
        Download(player);
    }

    [Play("A download that stands still says so, and the start goes on by itself when it moves again")]
    public static void StalledDownload(Player player)
    {
        player.Load(Saves.AfterTutorial);
        player.Launch(downloadsAssets: true);
        player.See<EmbeddedDownloadDialog>();
        player.Server.Delay("global/", seconds: 7, times: 1);
        player.Tap("confirmButton");

        player.Patience = 10;
        player.See<EmbeddedErrorDialog>();
        player.Wait(0.5f);
        player.Shot("stalled");
        player.WaitForGame();
        player.SeeNo<EmbeddedErrorDialog>();
    }

    [Play("A game whose server has views of another version says so instead of starting; with the right views it starts at once")]
    public static void OtherVersion(Player player)
    {
        player.ExpectError("NavBarView is empty. It must be set.");
        player.Load(Saves.AfterTutorial);
        player.Launch(downloadsAssets: true);
        player.Stage.Get<AssetLibrary>().Add("Other.xml", "<NavBarView/>");
        player.Tap("confirmButton");
        player.See("this server are of different versions");
        player.Wait(0.5f);
        player.Shot("other-version");
        player.Tap("confirmButton");
        Assert.EndsWith("/pages/update", Assert.Single(player.Stage.Get<Device>().OpenedPages));
        player.Close();

        player.Launch(downloadsAssets: true);
        player.WaitUntil(() => player.IsInGame, "game without another download");
    }

    [Play("A start at the fair downloads its pictures, too, and the bar moves with them")]
    public static void StartAtFair(Player player)
    {
        player.Load(Saves.InEvent);
        player.Launch(downloadsAssets: true);
        player.WaitUntil(() => player.IsLoading, "title");
        var bar = new List<float>();
        player.Game.onProgress += bar.Add;
        player.Tap("confirmButton");
        player.WaitForGame();
        Assert.Equal(bar.Order(), bar);
        Assert.Contains(bar, value => value is > Loader.PROGRESS_EVENTLOAD_PRESHOW_DL_START and < Loader.PROGRESS_ENTERING_GAME);
    }

    private static void StartAsNewPlayer(Player player)
    {
        player.Load(Saves.New);
        player.Launch();
        player.Wait(0.6f);
        player.Shot("loading-scene");
        player.See("First, the small print");
        player.Wait(1.5f);
        player.Shot("terms");
        Assert.Equal(0, player.Server.CountOf("")); // nothing leaves the device before the player has agreed

        var bar = new List<float>();
        player.Game.onProgress += bar.Add;
        player.Server.Delay("getContentData", seconds: 1, times: 1);
        player.Tap("agreeButton");
        player.See("61%");
        player.Shot("title");

        player.WaitForGame();
        player.SeeNo<EmbeddedTitleScreen>();
        player.Wait(1);
        player.Shot("game");
        Assert.Equal(bar.Order(), bar);
        Assert.Equal(1, bar[^1]);
        Assert.Equal(0, player.Server.CountOf("AssetBundles"));
    }

    private static void ComeBack(Player player)
    {
        var data = new DirectoryInfo(Path.Combine(player.DeviceFolder, "data"));
        var outdated = data.CreateSubdirectory("7");

        player.Launch();
        player.WaitUntil(() => player.IsInGame, "game without a question");
        Assert.False(Directory.Exists(outdated.FullName));
    }

    private static void Download(Player player)
    {
        player.Launch(downloadsAssets: true);
        player.See<EmbeddedDownloadDialog>();
        player.See(" MB");
        player.Wait(1.5f);
        player.Shot("download");
        player.Tap("confirmButton");
        player.WaitForGame();
        player.Close();

        player.Launch(downloadsAssets: true);
        player.WaitUntil(() => player.IsInGame, "game from the bundles that were downloaded before");
    }
}
