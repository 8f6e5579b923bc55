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
        Assert.True(player.Scene() is not null && !SeesAlley(player)); // in the first frame without the fire

        player.See("Season 2");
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
