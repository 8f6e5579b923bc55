namespace Vantor.Play;

public static class TutorialPlay
{
    private const float LongestSeason = 3600;

    [Play("A new player follows Wendel to the autopilot, through all of the first season and its fire, to the second's basket")]
    public static void Tutorial(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player) { AtStep = player.Shot };
        beginner.PlayUntil(() => player.Season.businesses[0].businessSavedData.isAutomated, "the autopilot", withinSeconds: 240);
        beginner.PlayUntil(() => player.HasSeen("Episode1Seq105"), "the end of the lesson about cards");
        player.SeeNothingLeftOfTutorial();
        Assert.True(player.Season.businesses[1].businessSavedData.isPurchased);
        Assert.Equal(1, player.Services.currencyManager.GetVantorCurrency("Currency301").currentLevel);
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);

        var firstScenes = Saves.ScenesOf(player.Game).Select(scene => scene.id).ToList();
        beginner.IsEager = true;
        beginner.PlayUntil(player.Sees<DumpsterScreenView>, "the fire", LongestSeason);
        Assert.All(firstScenes, id => Assert.Contains(beginner.Steps, step => step.StartsWith(id, StringComparison.Ordinal)));

        beginner.PlayUntil(() => player.Sees("Room Service"), "the second season's title");
        beginner.PlayUntil(() => player.HasSeen("Episode2Seq101"), "the basket", LongestSeason);
        player.SeeCardsThrough();
        player.SeeNothingLeftOfTutorial();

        player.KillAndRestart();
        player.Wait(1);
        Assert.Null(player.Scene());
        Assert.True(player.Services.screenController.timerGachaEnabled);
    }
}
