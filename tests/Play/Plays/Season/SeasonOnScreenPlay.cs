namespace Vantor.Play;

public static class SeasonOnScreenPlay
{
    private const float LongestGoal = 1800;

    [Play(
        "The first season by clicks alone, through the fire into the second. After each goal the bars show what the player has"
    )]
    public static void SeasonOnScreen(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player);
        var required = player.Season.seasonData.numberOfGoalsRequired;
        for (var claimed = 0; claimed < required - 1; )
        {
            beginner.PlayUntil(() => Claimed(player) > claimed && IsAtRest(player), $"goal {claimed + 1}", LongestGoal);
            beginner.IsEager = player.HasSeen("Episode1Seq105");
            claimed = Claimed(player);
            player.See($"{claimed} of {required} goals");
            player.SeeBalancesInBar();
            player.Shot($"{claimed}-goals");
        }

        beginner.PlayUntil(() => player.Sees("Time to tidy up!"), "the last goal", LongestGoal);
        beginner.PlayUntil(player.Sees<DumpsterScreenView>, "the fire");
        player.PutOutFire();
        player.TakeFireRewards();
        player.LeaveFire();

        beginner.PlayUntil(() => player.Season.businesses[0].businessSavedData.isPurchased, "the second season's first scheme");
        player.See("Season 2");
        player.SeeBalancesInBar();
        player.Wait(2);
        player.Shot("second-season");
    }

    private static int Claimed(Player player) => player.Season.seasonSavedData.GetNumberOfCompletedGoals();

    private static bool IsAtRest(Player player) =>
        player.Services.presentationManager.activePresentation is null && player.Sees<SeasonBarView>();
}
