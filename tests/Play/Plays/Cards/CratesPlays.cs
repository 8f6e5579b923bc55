namespace Vantor.Play;

public static class CratesPlays
{
    private const string HatBox = "Reward722";
    private const string ViolinCase = "Reward723";
    private const string LunchBox = "Reward731";

    [Play("A goal's crate is opened click by click, shows what it has paid, and the next goal follows")]
    public static void Crates(Player player)
    {
        player.Start(Saves.Rich); // a new card would take longer
        var slot = player.AdvanceToCrate();
        var goal = player.Season.goals[slot];
        RewardResult[] paid = [];
        player.Season.onClaimGoalReceivedData += (_, rewards, _) => paid = rewards;
        player.ClaimGoal(slot);
        player.See<HandView>();
        player.Wait(0.3f);
        player.Shot("closed");
        player.Tap("crateButton");
        player.Wait(0.5f);
        player.Shot("cracked");

        foreach (var result in paid)
        {
            player.Escape();
            player.Wait(1.1f);
            player.See($"x{result.amount}");
        }

        player.Escape();
        player.Escape(); // too early for the summary
        player.Find("board/continueButton");
        player.Escape();
        player.SeeCardsThrough();
        player.WaitUntil(() => player.Season.goals[slot] != goal, "next goal");
        Assert.False(player.Sees<QuitDialog>());
        player.Tap("gangCardsButton");
        player.See("The Gang");
    }

    [Play(
        "New cards get a badge, and one window each on the screen from which the crate came. Then the alley shows what they bring"
    )]
    public static void NewCards(Player player)
    {
        player.Start(Saves.AfterTutorial);
        RewardResult[] results =
        [
            new(CurrencyIds.Beer, 140),
            new(CardIds.Countess, 1),
            new(CardIds.Countess, 2),
            new(CardIds.NightMayor, 1),
            new(CurrencyIds.Eggs, 5),
            new(CardIds.BottleReturns, 6),
        ];
        player.Services.screenController.ShowScreen(ScreenId.GangCards);
        player.See<CardScreenView>();
        Present(player, LunchBox, results, new(CurrencyIds.Beer, 30));
        player.SetAmount(CardIds.Countess, 3);
        player.SetAmount(CardIds.NightMayor, 1);

        player.Tap("crateButton");
        player.Tap("crateButton");
        player.See("+30");
        player.Tap("bonusInfoButton");
        player.Wait(0.4f);
        player.Escape(); // closes the dialog and nothing else
        player.SeeNo<GangPerkInfoDialog>();
        player.See("x140");
        foreach (var amount in new[] { "x1", "x2" }) // of the same card
        {
            player.Tap("crateButton");
            player.Escape(); // a new card can't be skipped
            player.Wait(1.1f);
            player.See("New!");
            player.See(amount);
        }

        player.CheckShapes<GachaRewardsView>(MayStickOut);
        while (player.Sees<GachaRewardsView>())
            player.Tap("crateButton");
        player.See("x170");
        player.See("x3");
        player.Find("board/continueButton");
        player.CheckShapes<GachaSummaryView>(MayStickOut);
        player.Tap("board/continueButton");

        player.See<CardScreenView>();
        player.See("This Card Is Yours!");
        player.See("More beer in free crates");
        player.Wait(0.8f);
        player.CheckShapes<CardUnlockDialog>(MayStickOut);
        player.Tap("continueButton");
        player.See("x1.17");
        player.Wait(0.8f);
        player.Shot("all-schemes");
        player.SeeCardsThrough();
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
        Assert.Null(player.Services.presentationManager.activePresentation);
    }

    [Play("Who clicks on after closing a new card's window closes no other: each has its button where the mouse isn't")]
    public static void NewCardsInAHurry(Player player)
    {
        string[] cards = [CardIds.Salesman, CardIds.Countess, CardIds.GutterSpa, CardIds.NightMayor];
        foreach (var (width, height) in new[] { (506, 900), (1920, 1080) })
        {
            player.Start(Saves.Season3);
            player.Resize(width, height);
            player.Services.presentationManager.InitCardUnlockPresentation(
                [.. cards.Select(id => player.Card(id).cardData)],
                null,
                null
            );
            player.See<CardUnlockDialog>();
            player.Wait(0.5f);

            var (read, unread) = (0, FindWindow());
            while (unread is { } window)
            {
                player.Shot($"{width}-{++read}");
                var place = player.PlaceOf(player.Find("continueButton"));
                player.ClickAt(place.X, place.Y, times: 16);

                Assert.False(window.IsAlive);
                unread = FindWindow();
            }

            Assert.Equal(7, read); // one for each card, and one for what no scheme can show
        }

        GenericDialog? FindWindow() => player.Stage.Root.GetBelow<GenericDialog>().SingleOrDefault();
    }

    [Play("A player in a hurry goes straight to the summary, and still hears of each new card")]
    public static void CrateSkipped(Player player)
    {
        player.Start(Saves.Season3);
        Present(
            player,
            HatBox,
            [new(CurrencyIds.Beer, 5), new(CardIds.Countess, 1), new(CardIds.Countess, 2), new(CardIds.Cousin, 1)],
            RewardResult.none
        );
        player.SetAmount(CardIds.Countess, 3);
        player.Tap("crateButton");
        player.Tap("crateButton");
        player.Wait(0.6f);
        player.CheckShapes<GachaRewardsView>(MayStickOut);
        player.Tap("skipButton");
        player.See("x3");
        player.Find("board/continueButton");
        player.CheckShapes<GachaSummaryView>(MayStickOut);
        player.Tap("board/continueButton");
        foreach (var card in new[] { CardIds.Countess, CardIds.Cousin })
        {
            var dialog = player.See<CardUnlockDialog>();
            player.See(player.NameOf(card));
            player.Tap("continueButton");
            player.WaitUntil(() => !dialog.IsAlive, "the end of the dialog");
        }

        player.See("Beer points in total");
        player.Wait(1.3f);
        player.See($"+{player.Services.GetPowerInfo(VantorEconomy.CATEGORY_BEER_POWER)!.Value.power}");
        player.CheckShapes<CardUnlockModifierPresentationPopup>(MayStickOut);
    }

    [Play("Who clicks through a crate without a pause stops at the first window about a new card")]
    public static void CrateInAHurry(Player player)
    {
        player.Start(Saves.Season3);
        player.Resize(506, 900);
        foreach (var source in new[] { GachaOpenSource.Store, GachaOpenSource.Goal }) // the latter's new cards are explained at once
        {
            player.Services.presentationManager.InitGachaPresentation(
                player.Services.screenController,
                HatBox,
                [new(CurrencyIds.Beer, 5), new(CurrencyIds.Eggs, 1), new(CardIds.Countess, 1), new(CardIds.Cousin, 1)],
                RewardResult.none,
                hasSummaryView: true,
                source,
                null
            );
            player.See<GachaRewardsView>();
            player.ClickAt(0.5f, 0.12f, times: 80); // where the summary has its button

            player.See<CardWindow>();
            player.See(player.NameOf(CardIds.Countess));
            player.Shot($"{source}");
            player.SeeCardsThrough();
        }
    }

    [Play("Who goes on clicking on the crate doesn't close the summary of the few things that were in it")]
    public static void SmallCrateInAHurry(Player player)
    {
        foreach (var (width, height) in new[] { (506, 900), (720, 960), (1920, 1080) })
        foreach (var higher in new[] { 0, 0.1f })
        {
            player.Start(Saves.Rich);
            player.Resize(width, height);
            Present(player, HatBox, [new(CurrencyIds.Beer, 5), new(CurrencyIds.Eggs, 1)], RewardResult.none);
            var hand = player.PlaceOf(player.See<HandView>().Object);
            player.ClickAt(hand.X, hand.Y + higher, times: 40);

            player.Find("board/continueButton");
            player.Shot($"{width}");
        }
    }

    [Play("What the crates of a scheme's breakpoints pay flies to its place, and the player can go on buying")]
    public static void BreakpointCratesFly(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Cash, 1e200);
        var (scheme, before) = (player.Season.businesses[0], player.CopiesOfAllCards());
        var paid = new List<RewardResult>();
        ((VantorScheme)scheme).onIncrementProgressionReceivedData += paid.AddRange;
        player.Tap("maxButton");
        var crates = 0;
        while (
            scheme.breakpointSequence.GetBreakpoint(scheme.businessSavedData.breakpointLevel) is VantorBreakpoint next
            && crates < 2
        )
        {
            paid.Clear();
            player.TapOn(scheme, "buyProgressButton");
            if (next.Crate is not null)
            {
                crates++;
                for (var shot = 0; shot < 8; shot++)
                {
                    player.Shot($"flight-{crates}-{shot}");
                    player.Wait(0.25f);
                }
            }

            player.SeeCardsThrough();
        }

        Assert.Equal(2, crates);
        Assert.True(player.CopiesOfAllCards() > before);
        player.Wait(3);
        player.See<GoalBarView>();
        var beer = player.Services.currencyManager.GetCurrencyConnector(CurrencyIds.Beer);
        Assert.Equal(player.AmountOf(CurrencyIds.Beer), beer.Amount);
    }

    [Play("A crate that comes at the stove leads back there, and one without a summary ends with its last result")]
    public static void CrateAtStove(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("gangCardsButton");
        player.Tap("sellCardsButton");
        player.See<BurnCardsScreenView>();
        var ends = 0;
        player.Services.rewardAnimationManager.AnimateGachaCollect(
            ViolinCase,
            [new(CardIds.Founder, 2)],
            RewardResult.none,
            hasSummaryView: false,
            () => ends++
        );
        foreach (var state in new[] { "closed", "cracked", "open" })
        {
            player.Wait(0.6f);
            player.Shot(state);
            player.Tap("crateButton");
        }

        player.See<BurnCardsScreenView>();
        Assert.Equal(1, ends);
        Assert.False(player.CanTap("homeButton"));
        player.Escape();
        player.See("The Gang");
    }

    [Play("A change of the screen that was asked for before a crate opens comes after it")]
    public static void CrateBeforeScreen(Player player)
    {
        player.Start(Saves.Season3);
        var services = player.Services;
        services.presentationManager.InitCardUnlockPresentation([new RewardResult(CardIds.Cousin, 1)], false, null, null);
        player.See<CardUnlockDialog>();
        Present(player, HatBox, [new(CurrencyIds.Beer, 5)], RewardResult.none);
        services.screenController.ShowScreen(ScreenId.GangCards);
        player.Tap("continueButton");
        player.See<GachaRewardsView>();
        player.Wait(1);
        player.OpenCrate();
        player.SeeCardsThrough();
        player.See<CardScreenView>();
        player.Tap("homeButton");
    }

    [Play("The free crate shows that it waits for the server, and is reported once when it opens")]
    public static void FreeCrateWaits(Player player)
    {
        player.Start(Saves.Season3);
        player.Close();
        player.Server.Delay("getDiceBag", 12);
        player.Reopen(TimeSpan.FromHours(4));
        player.Tap("collectButtonNoBonus");
        var opened = 0;
        player.Services.rewardManager.onOpenGacha += (_, _) => opened++;
        player.TapProduct("Product15");
        player.See<LoadingDialog>();
        player.Server.Recover();
        player.Wait(12);
        player.OpenCrate();
        player.SeeCardsThrough();
        Assert.Equal(1, opened);
        player.Tap("gangCardsButton");
    }

    [Play("In the third season a goal crate's new card is explained over the opening, and gets no dialog afterwards")]
    public static void CrateLesson(Player player)
    {
        player.Start(Saves.Season3);
        var presentations = player.Services.presentationManager;
        RewardResult[] results = [new(CardIds.Cousin, 1), new(CurrencyIds.Beer, 5)];
        presentations.InitGachaPresentation(
            player.Services.screenController,
            HatBox,
            results,
            RewardResult.none,
            true,
            GachaOpenSource.Goal,
            null
        );
        player.Tap("crateButton");
        player.Tap("crateButton");
        player.See<FtueNewCardsDialog>();
        player.Wait(1);
        player.Shot("lesson");
        player.Tap("ContinueButton");
        player.SeeNo<FtueNewCardsDialog>();
        Assert.False(player.Sees("x5") || player.CanTap("skipButton"));
        player.OpenCrate();
        player.See<GoalBarView>();
        Assert.False(presentations.HasPresentationType(PresentationType.CardUnlock));
    }

    [Play("Every crate can be shown, two wait for each other, and a cancelled one leaves nothing behind")]
    public static void EveryCrate(Player player)
    {
        player.Start(Saves.Season3);
        var presentations = player.Services.presentationManager;
        foreach (var id in player.Services.rewardManager.GetAllGachaRewards().Keys)
            Present(player, id, [new(CurrencyIds.Beer, 1)], RewardResult.none);
        while (presentations.IsPresentatingGachaPresentation())
            player.OpenCrate();

        Present(player, LunchBox, [], RewardResult.none);
        Present(player, LunchBox, [], RewardResult.none);
        player.See<GachaRewardsView>();
        presentations.Cleanup();
        Assert.False(presentations.IsPresentatingGachaPresentation());
        presentations.ShowSchemeScreen();
        player.Tap("gangCardsButton");
    }

    [Play("Killed in the middle of an opening, the player has what the crate paid or still the crate")]
    public static void CrateKilled(Player player)
    {
        foreach (var seconds in new[] { 0.1f, 15 })
        {
            player.Start(Saves.Season3);
            var slot = player.AdvanceToCrate();
            var (goal, before) = (player.Season.goals[slot]!.goalData.id, player.CopiesOfAllCards());
            player.ClaimGoal(slot);
            var after = player.CopiesOfAllCards();
            player.Tap("crateButton");
            player.Wait(seconds);
            player.KillAndRestart();

            Assert.True(after > before);
            Assert.Equal(
                player.Season.goals[slot] is { canClaim: true } same && same.goalData.id == goal ? before : after,
                player.CopiesOfAllCards()
            );
        }
    }

    private static string[] MayStickOut =>
        [
            "background-crate",
            "ground",
            "animals",
            "rays",
            "effect-crate-beam",
            "confetti",
            "far",
            "near",
            "stars",
            "sparkleFXAnimation",
        ];

    private static void Present(Player player, string id, RewardResult[] results, RewardResult bonus) =>
        player.Services.rewardAnimationManager.AnimateGachaCollect(id, results, bonus, hasSummaryView: true, null);
}
