namespace Vantor.Play;

public static class FairPlay
{
    [Play("The fair from its announcement to its prizes, twice in a row")]
    public static void Fair(Player player)
    {
        player.Start(Saves.Season3);
        SeeAnnouncement(player);

        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        var (eggs, beer, cash, speakers) = (
            player.AmountOf(CurrencyIds.Eggs),
            player.AmountOf(CurrencyIds.Beer),
            player.AmountOf(CurrencyIds.Cash),
            player.AmountOf(CardIds.Speaker)
        );
        player.Tap("maxButton");
        Enter(player);
        Assert.False(player.Services.screenController.navBar.maxMode, "Only the alley was put on MAX.");
        player.Tap("maxButton");
        ReachFourthPrize(player);
        LookAtPrizes(player);

        // Home and back: the alley has earned meanwhile, and the fair is as it was left.
        player.Minimise(TimeSpan.FromMinutes(10));
        player.CloseGreetings();
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        Assert.Equal("mus_homescreen", player.Music());
        Assert.Equal(beer, player.AmountOf(CurrencyIds.Beer));
        Assert.True(player.AmountOf(CurrencyIds.Cash) > cash + 500 * AutomatedIncome.PerSecond(player.Season.businesses));
        player.EnterFair();
        player.See("4/10");

        EndUnderOpenDialog(player);
        player.See("REWARDS IN:");
        player.Shot("settling");
        player.OpenPrizes();
        player.CheckDialog<VantorCollectEventRewardsDialog>("collect");
        player.CollectPrizes();
        Assert.Equal(speakers + 1, player.AmountOf(CardIds.Speaker));
        Assert.True(player.AmountOf(CurrencyIds.Eggs) >= eggs + 10 && player.AmountOf(CurrencyIds.Beer) >= beer + 50);

        PlayNextFairAndStayAway(player);
        Assert.Equal(speakers + 2, player.AmountOf(CardIds.Speaker));
        Assert.False(player.CanTap("prizesBubble"));
    }

    private static void SeeAnnouncement(Player player)
    {
        player.GoToAnnouncement();
        player.Tap("fairBubble");
        player.CheckDialog<VantorEventPreShowDialog>("announced");
        player.Escape();
        player.SeeNo<VantorEventPreShowDialog>();
    }

    private static void Enter(Player player)
    {
        player.Tap("fairBubble");
        player.CheckDialog<VantorEventEntryDialog>("invitation");
        player.Tap("entryButton");
        player.Wait(1.6f);
        player.Shot("loading");
        player.WaitForFair();
        Assert.True(player.AmountOf(CurrencyIds.Cash) < 1000, "The alley's cash stays at home.");
        player.See("1/10");
        Assert.Equal("mus_fair", player.Music());
    }

    private static void ReachFourthPrize(Player player)
    {
        player.WinTickets(150);
        player.WaitUntil(
            () => player.Services.presentationManager.activePresentation is VantorEventMilestoneCompletePresentation,
            "the celebration"
        );
        player.Wait(1.2f);
        player.Shot("milestone");
        player.See("2/10");
        var stalls = player.See<SchemeContainerView>().Transform;
        var height = stalls.Position.Y;
        player.TurnWheel(-2);
        player.Wait(0.5f);
        Assert.True(stalls.Position.Y > height, "The stalls can't be scrolled during the celebration.");
        player.WinTickets(400, 800, 45);
        player.WaitForBar("4/10");
        player.CheckShapes<VantorEventMilestoneBarView>("sparkles");
    }

    private static void LookAtPrizes(Player player)
    {
        player.Tap("eventRewardsButton");
        player.Tap("prevPageButton");
        player.CheckDialog<VantorEventRewardsSummaryDialog>("prizes");
        player.See("New");
        player.Tap("prizeButton");
        player.See("Wendel, Motivational Speaker");
        player.Wait(0.4f);
        player.Shot("tooltip");
        player.TapAt(0.5f, 0.75f);
        player.Escape();
    }

    private static void EndUnderOpenDialog(Player player)
    {
        player.MinimiseUntil(player.FairRound().End.AddSeconds(-20));
        player.Tap("eventRewardsButton");
        player.LetPass(TimeSpan.FromSeconds(20));
        player.SeeNo<VantorEventRewardsSummaryDialog>();
        player.CheckDialog<VantorEventEndDialog>("end");
        player.Tap("goHomeButton");
        player.WaitForAlley();
    }

    /// <summary>It starts fresh, but with the prize of the last one. It ends while the game is closed, and two more are missed.</summary>
    private static void PlayNextFairAndStayAway(Player player)
    {
        var speakers = player.AmountOf(CardIds.Speaker);
        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.EnterFair();
        player.See("1/10");
        Assert.Equal((0, speakers), (player.AmountOf(Vantor.Play.Fair.Tickets), player.AmountOf(CardIds.Speaker)));
        player.Tap("eventRewardsButton");
        player.See<VantorEventRewardsSummaryDialog>();
        player.Wait(1);
        player.Shot("same-prizes");
        Assert.False(player.Sees("New"), "The player has the card.");
        player.Escape();
        player.WinTickets(150, 400);
        player.CloseAndRestart(TimeSpan.FromDays(30));
        player.WaitForAlley();
        player.OpenPrizes();
        player.CollectPrizes();
        player.CloseAndRestart(TimeSpan.Zero);
        player.WaitForAlley();
    }
}
