namespace Vantor.Play;

/// <summary>A player who clicks all the time while the game starts.</summary>
public static class ImpatientStartPlay
{
    private const float OneFrame = 0.001f;

    /// <summary>The model stands here, and the screens are built in the frames that follow.</summary>
    private const float ScreensBegin = 0.98f;

    [Play("The window is closed, killed or minimised while the screens are built: the time away is paid all the same")]
    public static void LeftDuringStart(Player player)
    {
        Action[] ways =
        [
            () => player.CloseAndRestart(),
            () => player.KillAndRestart(),
            () => player.Minimise(TimeSpan.FromMinutes(3)),
        ];
        foreach (var (number, leave) in ways.Index())
        {
            player.Start(Saves.AfterTutorial);
            var cash = player.AmountOf(CurrencyIds.Cash);
            player.Close();
            player.Stage.Clock.Skip(TimeSpan.FromHours(1));
            player.Launch();
            WaitForBar(player, ScreensBegin, framesMore: 3 * number + 1);

            leave();

            player.WaitForGame();
            player.Wait(2);
            player.SeeNo("Rendering Artwork");
            Assert.True(player.AmountOf(CurrencyIds.Cash) > 2 * cash);
        }
    }

    [Play("The window can be closed at every stage of the bar")]
    public static void ClosedOnTitle(Player player)
    {
        player.Load(Saves.AfterTutorial);
        foreach (var progress in new[] { 0.01f, 0.12f, 0.46f, 0.58f, 0.62f, 0.93f, 0.96f })
        {
            player.Launch();
            WaitForBar(player, progress, framesMore: 0);
            player.Close();
        }

        player.Reopen();
    }

    [Play("A reset in each frame in which the screens are built")]
    public static void ResetAmongScreens(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.LetPass(TimeSpan.FromMinutes(2));
        var first = new Census(player.Game);
        for (var frames = 1; frames <= 13; frames++)
        {
            player.Game.HardReset();
            WaitForBar(player, ScreensBegin, frames);
        }

        player.WaitForGame();
        player.Wait(3);
        Assert.Empty(new Census(player.Game).ChangesSince(first));
    }

    [Play("Escape in every frame answers each error once, and opens nothing behind the title")]
    public static void EscapeAllAlong(Player player)
    {
        player.ExpectError("Could not load Episode Data");
        player.Load(Saves.AfterTutorial);
        player.Server.Refuse("getEpisodeData", BackendResponseError.ServerError, times: 2);
        player.Launch();
        player.Patience = 30;
        player.WaitUntil(
            () =>
            {
                if (!player.IsInGame)
                    player.Escape();
                return player.IsInGame;
            },
            "game"
        );

        Assert.Equal((1, 3), (player.Server.CountOf("loadUser"), player.Server.CountOf("getEpisodeData")));
    }

    [Play("Back after a long while, the cover stands until the server tells the time, and Escape answers nothing behind it")]
    public static void Cover(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Wait(2);
        player.Server.Delay("getServerTime", seconds: 3, times: 1);
        player.Minimise(TimeSpan.FromMinutes(10));
        var cover = player.Find("Preloader");
        player.Wait(1);
        player.Escape();
        player.Shot("cover");

        player.WaitUntil(() => !cover.IsActive, "game without its cover");
        player.Wait(1);
        player.See<WelcomeBackDialog>();
    }

    [Play("A cover that is asked for comes in the next frame, once, and not at all if it is taken back before")]
    public static void CoverInNextFrame(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Wait(2);
        var isCovered = player.Services.screenController.isCovered;
        foreach (var isTakenBack in new[] { false, true, false })
        {
            player.Game.ShowSkinnedPreloaderNextFrame();
            player.Game.ShowSkinnedPreloaderNextFrame();
            Assert.False(isCovered());
            if (isTakenBack)
                player.Game.HideSkinnedPreloader();

            player.Wait(0.1f);
            Assert.Equal(!isTakenBack, isCovered());
            player.Game.HideSkinnedPreloader();
            player.Wait(0.1f);
            Assert.False(isCovered());
        }
    }

    [Play("A tester gets past settings that the server refuses, and has a save erased that can't be loaded")]
    public static void Iteration(Player player)
    {
        player.Load(Saves.Season3);
        player.Server.Refuse("getGameSettings", BackendResponseError.RequiredUpdate, times: 1);
        player.Server.Refuse("getContentData", BackendResponseError.InvalidUser, times: 1);
        player.ExpectError("Could not load Content Data");
        player.Launch();
        var dialog = player.See<EmbeddedErrorDialog>();
        player.Game.Object.Get<EmbeddedAssetsLoader>()!.RemoveErrorDialog(dialog);

        player.Game.HandleIterationModeNoUpdate();
        player.WaitUntil(() => player.Server.CountOf("getContentData") == 1, "start going on");
        player.Game.HandleIterationUserErroDialog(player.See<EmbeddedErrorDialog>());
        player.Tap("confirmButton");

        player.WaitForGame();
        Assert.Equal("Episode1", player.Season.seasonData.id);
    }

    private static void WaitForBar(Player player, float progress, int framesMore)
    {
        var reached = 0f;
        player.WaitUntil(() => player.Stage.Root.GetBelow<Loader>().Any(), "loader");
        player.Game.onProgress += Note;
        player.WaitUntil(() => reached >= progress, $"bar at {progress}");
        player.Game.onProgress -= Note;
        for (var frame = 0; frame < framesMore; frame++)
            player.Wait(OneFrame);

        void Note(float value) => reached = value;
    }
}
