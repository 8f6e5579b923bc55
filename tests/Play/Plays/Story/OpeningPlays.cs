namespace Vantor.Play;

/// <summary>What a season begins with.</summary>
public static class OpeningPlays
{
    [Play("After a fire, nothing is seen of the next season's alley until its opening scene has been read")]
    public static void OpeningAfterFire(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.ReadsStory = true; // from the next season on
        player.BurnSeason();
        for (var frames = 0; player.Scene() is null; frames++)
        {
            player.Shot("before-opening");
            Assert.True(frames < 60 && !SeesAlley(player));
            player.Wait(0.001f);
        }

        player.See("Season 2");
        Assert.False(SeesAlley(player));
        player.SeeStoryThrough();
        Assert.True(SeesAlley(player));
    }

    [Play("A tutorial that opens a season leaves the alley in sight, with its music")]
    public static void OpeningTutorial(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.Season3);
        player.AddToSeason(new EpisodeStartPlotpointSequenceData { plotpointFormat = (int)PlotpointSequenceFormat.FTUE });
        player.WaitUntil(() => player.Scene() is not null, "tutorial");
        Assert.True(SeesAlley(player));
        Assert.Equal("mus_homescreen", player.Music());
    }

    private static bool SeesAlley(Player player) =>
        player.Services.screenController.screenViews[ScreenId.Scheme].gameObject.Transform.LocalPosition.Z == 0;
}
