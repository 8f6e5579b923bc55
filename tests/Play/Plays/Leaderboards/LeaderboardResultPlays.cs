using System.Text.Json.Nodes;
using Vantor.Server;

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

        player.ReadsStory = true;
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
        player.ReadFairScene();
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

    [Play("The final standings can be left while the server stays silent, and after a failed sign-in the bubble works again")]
    public static void LeaderboardResultsUnanswered(Player player)
    {
        WinAndWait(player, sleepsInAlley: true);
        player.Server.Fail("loadUser");
        player.Tap("prizesBubble");
        player.WaitLongFor(player.Sees<ServiceConnectionErrorDialog>, "the apology");
        player.Server.Recover();
        player.Tap("continueButton");

        player.Server.Silence("getEndOfEventLeaderboardResult");
        player.Tap("prizesBubble");
        player.See<LeaderboardResultsDialog>();
        player.Wait(11);
        player.Tap("continueButton");
        player.See("Place 1");
    }

    [Play("The final standings have a tab for the friends, and the last place of a higher tier is told of its drop")]
    public static void LeaderboardResultsOfFriends(Player player)
    {
        player.Start(Saves.InEvent);
        var board = Boards.Open(player);
        Boards.Rows(player, board);
        player.Tap("friendsTab/button");
        Boards.SignIn(player);
        Boards.Rows(player, board, LeaderboardState.Friends);
        player.Server.WithPlayer(record => (Standing.Of(record)! with { Tier = "Silver_II" }).StoreFor(record));
        Boards.Score(player, 800);
        player.CloseAndRestart(player.FairRound().End.AddMinutes(5) - player.Stage.Clock.UtcNow);
        player.CloseGreetings();

        player.Tap("prizesBubble");
        var results = player.See<LeaderboardResultsDialog>();
        Assert.True(Boards.Rows(player, results)[^1].isPlayer);
        player.Shot("last");
        player.Tap("friendsTab/button");
        var friends = Boards.Rows(player, results, LeaderboardState.Friends);
        var own = friends.Single(row => row.isPlayer); // above or below Helmo, who has better weeks and worse ones
        Assert.Equal((6, "Night Mayor", "800"), (friends.Count, own.displayName, own.statValue));
        player.CheckShapes<LeaderboardResultsDialog>();
        player.Tap("rewardedTab/button");
        player.Tap("continueButton");
        player.CollectPrizes();
        Assert.Equal("Bronze_I", player.Services.userData.UserRewardedLeaderboardCurrentTier);

        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.ReadsStory = true;
        player.Tap("fairBubble");
        player.Tap("entryButton");
        player.ReadFairScene();
        player.See("ONE STEP BACK");
        player.CheckDialog<RewardedLeaderboardTierDivisionDialog>("drop");
        player.Escape();
        player.SeeNo<RewardedLeaderboardTierDivisionDialog>();
    }

    [Play("The tier is told once, and only after the scenes that follow each other")]
    public static void TierAfterScenes(Player player)
    {
        player.Start(Saves.InEvent);
        player.Services.screenController.Cheat_TriggerPlotpointId($"{Fair.SeasonId}Seq002");
        player.Services.screenController.Cheat_TriggerPlotpointId($"{Fair.SeasonId}Seq003");
        player.ReadFairScene();
        player.See<RewardedLeaderboardTierDivisionDialog>();
        player.CheckDialog<RewardedLeaderboardTierDivisionDialog>("same");
        player.Tap("continueButton");
        player.Wait(1);
        player.SeeNo<RewardedLeaderboardTierDivisionDialog>();
        player.SeeNo<VantorPlotpoint>();
    }

    [Play("A hidden and a missed leaderboard pay their prizes without showing the standings")]
    public static void LeaderboardWithoutStandings(Player player)
    {
        foreach (var withhold in new[] { Boards.Hide, TellAsMissed })
        {
            var eggs = WinAndWait(player, sleepsInAlley: false);
            withhold(player);
            player.CloseAndRestart();
            player.CloseGreetings();
            player.Tap("prizesBubble");
            player.See("Place 1");
            Assert.Equal(0, player.Server.CountOf("getEndOfEventLeaderboardResult"));
            Collect(player, eggs);
        }
    }

    /// <summary>Our server keeps every board. This one answers like a server that has thrown the standings away.</summary>
    private static void TellAsMissed(Player player) =>
        player.Server.Game.Features.Calls.AddToReply(SignInCalls.Path, (reply, _, _) =>
        {
            var standing = reply["user"]!["leaderboardData"]!;
            foreach (var (key, none) in new (string, JsonNode)[] { ("LeaderboardTierId", ""), ("LeaderboardRewardId", -1) })
            {
                standing[$"missed{key}"] = standing[$"current{key}"]!.DeepClone();
                standing[$"current{key}"] = none;
            }
        });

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
