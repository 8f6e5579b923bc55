namespace Vantor.Play;

public static class LeaderboardResultPlays
{
    [Play("The winner sees the final standings, is paid once, and begins the next fair two divisions higher")]
    public static void LeaderboardResults(Player player)
    {
        var eggs = WinAndWait(player, sleepsInAlley: false);
        player.Tap("prizesBubble");
        var results = player.See<LeaderboardResultsDialog>();
        Assert.True(Boards.Rows(player, results)[0].isPlayer);
        player.CheckShapes<LeaderboardResultsDialog>();
        player.Tap("continueButton");
        player.See("Place 1");
        player.CheckShapes<VantorCollectEventRewardsDialog>();
        Collect(player, eggs);

        player.CloseAndRestart(
            Fair.NextStart(player.Server, player.Stage.Clock.UtcNow) - player.Stage.Clock.UtcNow + TimeSpan.FromMinutes(1)
        );
        Assert.Equal("Bronze_I", player.Services.userData.UserRewardedLeaderboardCurrentTier);
        player.CloseGreetings();
        player.Tap("fairBubble");
        player.See("First place also wins");
        player.CheckShapes<VantorEventEntryDialog>();
        player.Tap("entryButton");
        player.WaitUntil(() => !player.IsInGame, "restart");
        player.WaitForGame();
        player.Services.screenController.PlotpointEnd();
        player.See("NEW TIER");
        player.Wait(1);
        player.CheckShapes<RewardedLeaderboardTierDivisionDialog>();
        player.Tap("continueButton");
        player.SeeNo<RewardedLeaderboardTierDivisionDialog>();
    }

    [Play("A game that slept through the end learns its final place, and gets its prizes whichever call fails")]
    public static void LeaderboardResultsInTrouble(Player player)
    {
        foreach (var call in new[] { "getTiersConfig", "getLeaderboardRewards", "getEndOfEventLeaderboardResult" })
        {
            var eggs = WinAndWait(player, sleepsInAlley: true);
            player.Server.Refuse(call, BackendResponseError.DocumentNotFound);
            player.ExpectError("Refused by the play");
            if (call != "getEndOfEventLeaderboardResult")
                player.Server.ExpectCorrection("Currency"); // the game hasn't learnt the prizes, so the server sends them
            player.Tap("prizesBubble");
            player.Tap("continueButton");
            Collect(player, eggs);
        }
    }

    /// <returns>The player's eggs before the prizes.</returns>
    private static double WinAndWait(Player player, bool sleepsInAlley)
    {
        player.Start(Saves.InEvent);
        Boards.Score(player, 50_000);
        var wait = player.FairRound().End - player.Stage.Clock.UtcNow + TimeSpan.FromMinutes(5);
        if (sleepsInAlley)
        {
            player.Services.eventManager.GoBackToMainContent();
            player.WaitForAlley();
            player.Minimise(wait);
        }
        else
            player.CloseAndRestart(wait);
        player.CloseGreetings();
        return player.AmountOf(CurrencyIds.Eggs);
    }

    private static void Collect(Player player, double eggsBefore)
    {
        var firstPrize = player.Server.Game.Features.Leaderboards!.Content.Tiers[0].Brackets[0].Prizes[CurrencyIds.Eggs];
        player.Tap("collectPrizesButton");
        player.Wait(2);
        player.SaveNow();
        player.KillAndRestart();
        player.Wait(2);
        player.SeeNo<EventRewardsNotificationView>();
        Assert.Equal(eggsBefore + firstPrize, player.AmountOf(CurrencyIds.Eggs));
    }
}
