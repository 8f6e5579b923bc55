using Tessaro.Engine;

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

    [Play("Escape closes the window in front, whichever kind lies behind it")]
    public static void BackKeyOverWindows(Player player)
    {
        player.Start(Saves.Season3);
        player.Services.ShowFreeEggsDialog();
        player.Wait(1);
        player.Services.screenController.ShowNotice("A notice", "It says something.");
        player.Wait(1);
        player.Escape();
        player.SeeNo<SimpleMessageDialog>();
        player.See<FreeEggsDialog>();
        player.Escape();
        player.SeeNo<FreeEggsDialog>();
    }

    [Play("Escape closes a card's window also under a bubble, and during an upgrade")]
    public static void BackKeyOverCard(Player player)
    {
        player.Start(Saves.Rich);
        foreach (var (button, seconds) in new[] { ("storyButton", 1f), ("upgradeButton", 0.1f), ("upgradeButton", 0.5f) })
        {
            player.Services.ShowCardDetails(player.Card(CardIds.Founder));
            player.Wait(1);
            player.Tap(button);
            player.Wait(seconds);
            player.Escape();
            player.Wait(0.3f);
            Assert.False(player.Sees<CardDetailsDialog>() || player.Sees<GenericTooltip>());
            player.Wait(1);
        }
    }

    [Play("Enter and Space give a dialog its only answer, and neither pay nor choose")]
    public static void EnterKey(Player player)
    {
        player.Start(Saves.Rich);
        var services = player.Services;
        foreach (var key in new[] { Key.Enter, Key.Space })
        {
            services.screenController.ShowNotice("A notice", "It says something.");
            player.Wait(1);
            player.Press(key);
            player.SeeNo<SimpleMessageDialog>();
        }

        var card = services.currencyManager.GetVantorCurrency(CardIds.Founder);
        var level = card.currentLevel;
        services.ShowCardDetails(card);
        player.Wait(1);
        player.Press(Key.Enter);
        player.Wait(1);
        player.See<CardDetailsDialog>();
        Assert.Equal(level, card.currentLevel);

        services.screenController.ShowQuitDialog();
        player.Wait(1);
        player.Press(Key.Enter);
        player.Wait(1);
        player.See<QuitDialog>();
    }

    [Play("Enter leads on to the fair. Beside that answer, the arrows between the prizes are no choice")]
    public static void EnterKeyToFair(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("fairBubble");
        player.See<VantorEventEntryDialog>();
        player.Wait(1);
        player.Press(Key.Enter);
        player.SeeNo<VantorEventEntryDialog>();
    }

    [Play(
        "A second error is dropped while one is shown. A fatal one pushes a harmless one aside, and its button starts the game again"
    )]
    public static void Errors(Player player)
    {
        var game = Start(player);
        var dialogs = game.Screens.dialogManager;
        game.HandleError("The first", isFatal: false, BackendResponseError.ConnectionLoss, "");
        game.HandleError("The second", isFatal: false, BackendResponseError.ConnectionLoss, "");
        player.Wait(0.5f);
        player.Escape();
        player.Wait(1);
        Assert.Equal(0, dialogs.activeDialogCount);

        game.HandleError("The third", isFatal: false, BackendResponseError.ConnectionLoss, "");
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
        player.See(player.NameOf(player.Season.businesses[0]));
    }

    [Play("The screens follow a season's end: through the fire, and also when the model ends it without one")]
    public static void NextSeason(Player player)
    {
        foreach (var showsFire in new[] { false, true })
        {
            player.Start(Saves.BeforeFire);
            var (screens, burnt) = (player.Services.screenController, player.Season);
            if (showsFire)
            {
                screens.HandleDumpsterFireFlowBegin();
                player.SeeNo<SchemeScreenView>();
            }

            burnt.BeginAscend();
            if (showsFire)
                screens.HandleDumpsterFireFlowFinished(); // before the next season's file has come

            player.WaitUntil(() => screens.currentEpisode is { } season && season != burnt, "next season on the screen");
            player.See<SchemeScreenView>();
            Assert.False(player.Services.presentationManager.IsDumpsterFireInProgress);
            player.Close();
        }
    }

    private static Loader Start(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Wait(1.5f);
        return player.Game;
    }
}
