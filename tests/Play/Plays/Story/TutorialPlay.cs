namespace Vantor.Play;

public static class TutorialPlay
{
    [Play("A new player follows Wendel to the autopilot, the second scheme and a better card")]
    public static void Tutorial(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player) { AtStep = player.Shot };

        beginner.PlayUntil(() => player.Season.businesses[0].businessSavedData.isAutomated, "the autopilot", withinSeconds: 240);
        beginner.PlayUntil(() => beginner.HasSeen("Episode1Seq105"), "the end of the lesson about cards");

        player.SeeNothingLeftOfTutorial();
        Assert.True(player.Season.businesses[1].businessSavedData.isPurchased);
        Assert.Equal(1, player.Services.currencyManager.GetVantorCurrency("Currency301").currentLevel);
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
        Assert.Contains("Episode1Seq102-0-claimGoalButton", beginner.Steps);

        player.KillAndRestart();
        player.Wait(1);
        Assert.True(beginner.HasSeen("Episode1Seq105"));
    }

    [Play("Wendel lights the first fire, and the second season opens with its title and brings a basket")]
    public static void TutorialFire(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeFire);
        var beginner = new Beginner(player) { AtStep = player.Shot };

        beginner.PlayUntil(() => player.Sees("It's time to tidy up"), "the dumpster");
        player.CloseAndRestart();
        beginner.PlayUntil(player.Sees<DumpsterFireRewardView>, "the fire");
        player.PutOutFire();
        while (!player.Sees<DumpsterFireSummaryView>())
        {
            player.Wait(0.5f);
            if (player.Sees<FtueNewCardsDialog>())
                player.Shot("new-card");
            player.Tap(player.Sees<FtueNewCardsDialog>() ? "ContinueButton" : "fireButton");
        }

        player.LeaveFire();
        player.See("Room Service");
        beginner.PlayUntil(() => beginner.HasSeen("Episode2Seq001"), "the end of the opening");
        player.SeeNothingLeftOfTutorial();
        Assert.False(beginner.HasSeen("Episode1Seq106"));

        AutomateFirstScheme(player);
        beginner.PlayUntil(() => beginner.HasSeen("Episode2Seq101"), "the basket");
        Assert.True(player.Services.screenController.timerGachaEnabled);
        player.SeeCardsThrough();
        player.SeeNothingLeftOfTutorial();
    }

    private static void AutomateFirstScheme(Player player)
    {
        player.SetAmount(CurrencyIds.Cash, 1e6);
        player.Tap("animation/button");
        player.Tap("automateBubble");
        player.Tap("automateButton");
    }
}
