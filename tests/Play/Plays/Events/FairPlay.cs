namespace Vantor.Play;

public static class FairPlay
{
    [Play("The fair from its announcement to its prizes, twice in a row")]
    public static void Fair(Player player)
    {
        player.Start(Saves.Season3);
        player.GoToAnnouncement();
        player.Tap("fairBubble");
        player.CheckDialog<VantorEventPreShowDialog>("announced");
        player.Escape();
        player.SeeNo<VantorEventPreShowDialog>();

        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        var (eggs, beer, cash) = (
            player.AmountOf(CurrencyIds.Eggs),
            player.AmountOf(CurrencyIds.Beer),
            player.AmountOf(CurrencyIds.Cash)
        );
        player.Tap("fairBubble");
        player.CheckDialog<VantorEventEntryDialog>("invitation");
        player.Tap("entryButton");
        player.Wait(1.6f);
        player.Shot("loading");
        player.WaitForFair();
        Assert.True(player.AmountOf(CurrencyIds.Cash) < 1000, "The alley's cash stays at home.");
        player.See("1/10");
        Assert.Equal("mus_fair", player.Music());

        player.WinTickets(150);
        player.WaitUntil(
            () => player.Services.presentationManager.activePresentation is VantorEventMilestoneCompletePresentation,
            "the celebration"
        );
        player.Wait(1.2f);
        player.Shot("milestone");
        player.See("2/10");
        player.WinTickets(400, 800, 45);
        player.WaitForBar("4/10");
        player.CheckShapes<VantorEventMilestoneBarView>("sparkles");
        player.Tap("eventRewardsButton");
        player.Tap("prevPageButton");
        player.CheckDialog<VantorEventRewardsSummaryDialog>("prizes");
        player.Tap("prizeButton");
        player.See("Wendel, Motivational Speaker");
        player.Wait(0.4f);
        player.Shot("tooltip");
        player.TapAt(0.5f, 0.75f);
        player.Escape();

        // Home and back: the alley has earned meanwhile, and the fair is as it was left.
        player.Minimise(TimeSpan.FromMinutes(10));
        player.CloseGreetings();
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        Assert.Equal("mus_homescreen", player.Music());
        Assert.Equal(beer, player.AmountOf(CurrencyIds.Beer));
        Assert.True(player.AmountOf(CurrencyIds.Cash) > cash + 500 * Income(player));
        player.EnterFair();
        player.See("4/10");

        // The end comes under an open dialog.
        player.MinimiseUntil(player.FairRound().End.AddSeconds(-20));
        player.Tap("eventRewardsButton");
        player.LetPass(TimeSpan.FromSeconds(20));
        player.SeeNo<VantorEventRewardsSummaryDialog>();
        player.CheckDialog<VantorEventEndDialog>("end");
        player.Tap("goHomeButton");
        player.WaitForAlley();

        var speakers = player.AmountOf("Currency303");
        player.See("REWARDS IN:");
        player.Shot("settling");
        player.OpenPrizes();
        player.CheckDialog<VantorCollectEventRewardsDialog>("collect");
        player.CollectPrizes();
        Assert.Equal(speakers + 1, player.AmountOf("Currency303"));
        Assert.True(player.AmountOf(CurrencyIds.Eggs) >= eggs + 10 && player.AmountOf(CurrencyIds.Beer) >= beer + 50);

        // The next fair starts fresh. This one ends while the game is closed, and two more are missed.
        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.EnterFair();
        player.See("1/10");
        Assert.Equal(0, player.AmountOf(Vantor.Play.Fair.Tickets));
        Assert.Equal(speakers + 1, player.AmountOf("Currency303")); // the prize has come along
        player.WinTickets(150, 400);
        player.CloseAndRestart(TimeSpan.FromDays(30));
        player.WaitForAlley();
        player.OpenPrizes();
        player.CollectPrizes();
        player.CloseAndRestart(TimeSpan.Zero);
        player.WaitForAlley();
        Assert.Equal(speakers + 2, player.AmountOf("Currency303"));
        Assert.False(player.CanTap("prizesBubble"));
    }

    private static double Income(Player player) =>
        player
            .Season.businesses.Where(scheme => scheme.businessSavedData.isAutomated)
            .Sum(scheme => scheme.payoutCurrencyPerSecond);
}
