using Tessaro.Engine;

namespace Vantor.Play;

public static class CardTroublePlays
{
    [Play("A burn that the server hears of late, or whose answer is lost, pays once")]
    public static void BurnWithoutServer(Player player)
    {
        player.Start(Saves.Rich);
        player.Tap("gangCardsButton");
        player.Tap("sellCardsButton");
        var copies = player.AmountOf(CardIds.Founder);
        foreach (var arrives in new[] { false, true })
        {
            player.SaveNow();
            if (arrives)
                player.Server.LoseReply("saveUser", times: 1);
            else
                player.Server.Fail("saveUser", times: 1);
            player.See<BurnCardsScreenView>().SelectCard(CardIds.Founder);
            player.BurnChosenCards();
            player.Wait(40);
        }

        var crystals = player.AmountOf(CurrencyIds.Crystals);
        player.Escape();
        player.Tap("homeButton");
        player.KillAndRestart();
        Assert.Equal(copies - 2, player.AmountOf(CardIds.Founder));
        Assert.Equal(crystals, player.AmountOf(CurrencyIds.Crystals), 1e-6);
    }

    [Play("A goal's crate shows that it waits for the server, and a lost answer during the opening pays nothing twice")]
    public static void CrateWithoutServer(Player player)
    {
        player.Start(Saves.Season3);
        player.AdvanceToCrate();
        player.Close();
        player.Server.Delay("getDiceBag", 8);
        player.Reopen();
        var before = player.CopiesOfAllCards();
        player.Tap("claimGoalButton");
        player.See<LoadingDialog>();
        player.Wait(0.5f);
        player.Shot("waiting");
        player.Escape();
        player.Server.Recover();
        player.Server.LoseReply("saveUser", times: 1);
        player.Wait(8);
        player.OpenCrate();
        player.SeeCardsThrough();
        player.Wait(40);

        var after = player.CopiesOfAllCards();
        Assert.True(after > before);
        player.Tap("gangCardsButton");
        player.KillAndRestart();
        Assert.Equal(after, player.CopiesOfAllCards());
    }

    [Play("Customers who would reach a crate aren't bought while the server can't fill it, and the player is told")]
    public static void BreakpointCrate(Player player)
    {
        player.ExpectError("Bad DiceBag");
        player.Load(Saves.Season3);
        player.Server.Reply("getDiceBag", "{}");
        player.Launch();
        player.WaitForGame();
        player.SetAmount(CurrencyIds.Cash, 1e200);
        var scheme = player.Season.businesses[0].businessSavedData;
        var sequence = player.Season.businesses[0].breakpointSequence;
        player.Tap("maxButton");
        while (sequence.GetBreakpoint(scheme.breakpointLevel) is VantorBreakpoint { Crate: null })
        {
            player.TapOn((VantorScheme)player.Season.businesses[0], "buyProgressButton");
            player.SeeCardsThrough();
        }

        var (customers, copies) = (scheme.progression, player.CopiesOfAllCards());
        player.TapOn((VantorScheme)player.Season.businesses[0], "buyProgressButton");
        player.See("The Crate Is Stuck");
        Assert.Equal(customers, scheme.progression);
        player.Wait(0.5f);
        player.Escape();
        player.WaitForDialogsToGo();

        player.Server.Recover();
        player.TapOn((VantorScheme)player.Season.businesses[0], "buyProgressButton");
        player.WaitUntil(() => scheme.progression > customers, "the customers");
        player.SeeCardsThrough();
        Assert.True(player.CopiesOfAllCards() > copies);
        player.Tap("gangCardsButton");
    }

    [Play("A new card that a payout holds twice gets one dialog")]
    public static void NewCardTwice(Player player)
    {
        player.Start(Saves.AfterTutorial);
        RewardResult[] payout = [new(CardIds.NightMayor, 1), new(CardIds.NightMayor, 2)];
        player.Services.presentationManager.InitCardUnlockPresentation(payout, rewardResultCached: false, null, null);
        player.Tap("continueButton");
        player.SeeNo<CardUnlockDialog>();
        player.Wait(1);
        Assert.False(player.Services.presentationManager.HasPresentationType(PresentationType.CardUnlock));
    }

    [Play("The stove says so when there is nothing to burn and has room for many copies; a crystal card explains its power")]
    public static void EmptyStove(Player player)
    {
        player.Start(Saves.Season8);
        var cards = player.Services.currencyManager.GetAllVantorCurrencies().ToList();
        cards.ForEach(card => player.SetAmount(card.upgradeableId, 0));
        player.Tap("gangCardsButton");
        player.Tap("sellCardsButton");
        player.Find("noCardsLabel");
        player.Wait(0.5f);
        player.Shot("empty");
        player.TapOver(player.Find("sellButton"));
        player.Wait(0.5f);
        Assert.False(player.Sees<BurnCardsDetailDialog>());
        Assert.Contains(
            "No spare cards",
            player.See<GenericTooltip>().Object.GetBelow<Label>().Single().Text,
            StringComparison.Ordinal
        );
        player.Escape();
        player.SeeNo<GenericTooltip>();
        player.Escape();

        player.Services.ShowCardDetails(player.Card(CardIds.Salesman));
        player.Tap("moreInfoButton");
        player.CheckShapes<BurnCardsInfoDialog>();
        player.Escape();
        player.SeeNo<BurnCardsInfoDialog>();
        player.See<CardDetailsDialog>();
        player.Escape();
        player.SetAmount(CardIds.Founder, 12345);
        player.Tap("sellCardsButton");
        player.Hold("plusButton", 6);
        player.CheckShapes<BurnCardsScreenView>("background-burn", "flamesBack", "flamesFront");
    }

    [Play("Double clicks at the stove open one dialog each, and Escape in every frame leaves no blocker after a crate")]
    public static void CardsInAHurry(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CardIds.Founder, 5);
        player.Tap("gangCardsButton");
        player.Tap("sellCardsButton");
        player.See<BurnCardsScreenView>().SelectCard(CardIds.Founder);
        foreach (var name in new[] { "sellButton", "yesButton", "burnButton", "continueButton" })
        {
            var button = player.Find(name);
            player.Tap(name);
            player.TapOver(button);
        }

        player.WaitForDialogsToGo();
        Assert.Equal(4, player.AmountOf(CardIds.Founder));

        RewardResult[] results = [new(CardIds.Countess, 1), new(CardIds.NightMayor, 1), new(CurrencyIds.Beer, 5)];
        player.Services.screenController.HandlePurchasedGachaFlowBegin("Reward711", results);
        player.See<GachaRewardsView>();
        for (var presses = 0; !player.Sees<QuitDialog>(); presses++)
        {
            Assert.True(presses < 2000, "Escape doesn't lead back to the alley.");
            player.Escape();
        }

        player.Wait(0.5f);
        player.Escape();
        player.SeeCardsThrough();
        player.See<GoalBarView>();
        player.Tap("gangCardsButton");
        player.See("The Gang");
    }

    [Play("The fair ends in the middle of an opening or a burn, and the alley can be played")]
    public static void FairEndsOverCards(Player player)
    {
        foreach (var atStove in new[] { false, true })
        {
            player.Start(Saves.InEvent);
            player.MinimiseUntil(player.FairRound().End.AddSeconds(-30));
            player.SetAmount(CardIds.Founder, 5);
            player.Tap("gangCardsButton");
            if (atStove)
            {
                player.Tap("sellCardsButton");
                player.See<BurnCardsScreenView>().SelectCard(CardIds.Founder);
                player.Tap("sellButton");
                player.Tap("yesButton");
            }
            else
            {
                player.Services.screenController.HandlePurchasedGachaFlowBegin("Reward741", [new(CardIds.Founder, 1)]);
                player.Tap("crateButton");
            }

            player.LetPass(TimeSpan.FromSeconds(40));
            player.EscapeToAlley();
            player.Tap("gangCardsButton");
            Assert.Equal(5, player.AmountOf(CardIds.Founder));
        }
    }
}
