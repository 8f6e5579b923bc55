using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Play;

public static class GoalPlays
{
    [Play("Wild clicking at a finished goal pays once, and the bar at the top catches up")]
    public static void GoalTappedWildly(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToReward(reward => reward is CurrencyRewardData { currencyId: CurrencyIds.Beer });
        var tile = player.GoalTile(slot)!;
        var (goal, beer) = (tile.goal, player.AmountOf(CurrencyIds.Beer));
        player.CheckShapes<CurrencyBarView>("panelSprite", "gradientSprite");
        var payouts = new List<double>();
        player.Season.onClaimGoalReceivedData += (_, rewards, _) => payouts.Add(rewards[0].amount);

        while (tile.goal == goal)
        {
            player.TapOver(tile.Object);
            player.Wait(0.02f);
        }

        player.Wait(0.6f);
        player.Shot("paid");
        player.Wait(3);
        var paid = Assert.Single(payouts);
        Assert.Equal(beer + paid, player.AmountOf(CurrencyIds.Beer));
        player.See($"{beer + paid:0}");
        Assert.False(player.Services.screenController.navBar.isGoalBeingClaimed);
    }

    [Play("Two goals are claimed in a hurry by a player on the way to the cards: both pay, and both tiles go on")]
    public static void GoalsClaimedTogether(Player player)
    {
        foreach (var isCrate in new[] { false, true })
        foreach (var pause in new[] { 0.05f, 0.2f })
        {
            player.Start(Saves.Season3);
            var second = player.AdvanceToReward(reward => reward is VantorGachaRewardData == isCrate, withAnother: true);
            var first = Array.FindIndex(player.Season.goals, goal =>
                goal != player.Season.goals[second] && player.IsDoneWithoutCrate(goal)
            );
            var claimed = player.Season.seasonSavedData.GetNumberOfCompletedGoals();
            player.TapOver(player.GoalTile(first)!.Object);
            player.Wait(pause);
            player.TapOver(player.GoalTile(second)!.Object);
            var cardsButton = player.Find("gangCardsButton");
            for (var taps = 0; taps < 15; taps++)
                player.TapOver(cardsButton);

            player.Wait(1);
            player.SeeCardsThrough();
            player.Tap("homeButton");
            player.Wait(1);
            Assert.Equal(claimed + 2, player.Season.seasonSavedData.GetNumberOfCompletedGoals());
            Assert.Equal(player.Season.goals, Enumerable.Range(0, 3).Select(slot => player.GoalTile(slot)?.goal));
            Assert.False(player.Services.screenController.navBar.isGoalBeingClaimed);
            Assert.All(player.See<GoalBarView>().Object.GetBelow<GoalView>(), tile =>
                Assert.Contains(tile.Object.GetBelow<Label>(), ShapeCheck.IsDrawn)
            );
        }
    }

    [Play("A goal's crate never comes: the wait ends with a message, and the goal can be claimed again")]
    public static void GoalCrateNeverComes(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToCrate();
        var goal = player.Season.goals[slot]!;
        player.ExpectError("Bad DiceBag");
        player.Server.Reply("getDiceBag", "{}");
        player.CloseAndRestart(); // the bags are gone with the program
        player.Wait(1);

        player.TapOver(player.GoalTile(slot)!.Object);
        player.See("The Crate Is Stuck");
        player.CheckShapes<SimpleMessageDialog>();
        player.Escape();
        player.SeeNo<SimpleMessageDialog>();
        Assert.Equal(goal.goalData.id, player.Season.goals[slot]!.goalData.id);
        Assert.False(player.Services.screenController.navBar.isGoalBeingClaimed);

        player.Server.Recover();
        player.ClaimGoal(slot);
    }

    [Play("The server says nothing about a goal's crate: the wait ends, and the goal is still there")]
    public static void GoalCrateServerSilent(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToCrate();
        player.ExpectError("Bad DiceBag");
        player.Server.Silence("getDiceBag");
        player.CloseAndRestart();
        player.Wait(1);
        player.TapOver(player.GoalTile(slot)!.Object);
        player.Wait(0.1f);
        var schemes = player.See<SchemeContainerView>().Transform;
        var height = schemes.Position.Y;
        player.TurnWheel(-2);
        player.Wait(0.2f);
        Assert.True(schemes.Position.Y > height, "The alley can't be scrolled while the crate is on its way.");

        player.Patience = 45;
        player.See("The Crate Is Stuck");
        player.Wait(0.5f);
        player.Shot("stuck");
        player.Server.Recover();
        player.CloseGreetings();
        player.ClaimGoal(slot);
    }

    [Play("Every goal of a season says its task in words that fit its tile")]
    public static void GoalTexts(Player player)
    {
        player.Start(Saves.Season8);
        var (season, tile) = (player.Season, player.GoalTile(1)!);
        var (content, difficulty) = (player.Game.Logic.content!, player.Services.game.difficultyManager);
        var (views, kinds, tasksAtSchemes) = (
            player.Services.viewDataManager,
            new HashSet<Type>(),
            new List<LocalizableString>()
        );
        foreach (var id in season.seasonData.goalDataSequences.SelectMany(slot => slot.goalIds))
        {
            var data = player.Services.dataManager.GetData<IGoalData>(id);
            var goal = data.CreateGoal(season, tile.goal.goalSequenceSavedData, difficulty);
            tile.SetGoal(goal, content, season, initializingSeason: true);
            player.Wait(0.4f);
            foreach (var label in tile.Object.GetBelow<Label>())
                Assert.False(label.IsShortened || label.RenderedHeight > 56 || label.Text.Contains('{'), label.Text);
            Assert.DoesNotContain('{', GoalDescription.Hint(goal, views));
            var reward = player.Services.dataManager.GetData<IRewardData>(data.rewardId!);
            Assert.Matches("^Reward: [^{]+$", GoalReward.Describe(reward, player.Services));
            if (GoalDescription.SchemeOf(goal) is not null)
                tasksAtSchemes.Add(GoalViewData.Of(goal, views).goalDescriptionLocId);
            if (kinds.Add(data.GetType()))
                player.Shot(goal.GetType().Name);
        }

        // Other seasons have longer names, and later rounds higher numbers.
        var task = player.Find("goalLabel").Get<Label>()!;
        foreach (var scheme in player.Services.dataManager.GetAllData<VantorSchemeData>())
        foreach (var text in tasksAtSchemes.Distinct())
        {
            task.Text = text.FormatLocalized("450", views.OfScheme(scheme.id).localizedShortName);
            Assert.False(task.RenderedHeight > 56 || task.RenderedWidth > task.Transform.Size.X, task.Text);
        }

        var numbers = player.Find("goalProgressionNumeric").Get<Label>()!;
        numbers.Text = GoalDescription.Numbers(888.88e33, 888.88e33); // as long as two numbers can be
        player.Wait(0.1f);
        player.Shot("longest-numbers");
        Assert.False(numbers.IsShortened, numbers.Text);
        Assert.Equal("2/9999", GoalDescription.Numbers(2.5, 9999));
        Assert.Equal("4/9999", GoalDescription.Numbers(3.5, 9999));
        Assert.Equal("2.50 K/10.00 K", GoalDescription.Numbers(2500, 10_000));
    }

    [Play(
        "A click on a goal in progress tells how to reach it. The same click again closes that, and one elsewhere does what it was meant for"
    )]
    public static void GoalExplained(Player player)
    {
        player.Start(Saves.Season3);
        player.Wait(1);
        var slot = Array.FindLastIndex(player.Season.goals, goal => GoalDescription.SchemeOf(goal!) is not null);
        var goal = player.Season.goals[slot]!;
        var reward = player.Services.dataManager.GetData<IRewardData>(goal.goalData.rewardId!);
        player.TapOver(player.GoalTile(slot)!.Object);
        player.See(GoalReward.Describe(reward, player.Services)!);
        player.Wait(1);
        player.Shot("explained");
        player.TapOver(player.GoalTile(slot)!.Object);
        player.Wait(0.3f);
        Assert.False(player.Sees<GenericTooltip>());

        player.TapOver(player.GoalTile(slot)!.Object);
        player.See<GenericTooltip>();
        player.Wait(1);
        player.Tap("gangCardsButton");
        player.See("The Gang");
        Assert.False(player.Sees<GenericTooltip>());
        player.Tap("homeButton");

        player.TapOver(player.GoalTile(0)!.Object);
        player.Wait(30);
        player.See<GenericTooltip>(); // until the next click
        player.SetAmount(CurrencyIds.Cash, 1e12);
        player.Season.GetBusiness(GoalDescription.SchemeOf(player.Season.goals[0]!)!).IncrementProgression(14);
        player.ClaimGoal(0);
    }

    [Play("The first season keeps parts of the screen closed, and the third has everything open")]
    public static void Corral(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Tap("maxButton");
        Assert.False(player.CanTap("addCash") || player.CanTap("addEggs") || IsStoreOpen());

        var screens = player.Services.screenController;
        var lastScheme = screens.GetScheme(player.Season.businesses[^1].businessData.id);
        Assert.Throws<InvalidOperationException>(() => player.Services.corralManager.Register(lastScheme));

        player.Start(Saves.New);
        screens = player.Services.screenController;
        Assert.True(screens.navBar.isCorralled && player.GoalTile(0)!.isCorralled && !player.GoalTile(1)!.isCorralled);
        player.Wait(1);
        player.Shot("first-step");
        screens.PlotpointBegin(isFullScreen: false); // a scene lifts the shades, but hidden things stay hidden
        Assert.False(screens.navBar.isCorralled || player.CanTap("addCash"));
        screens.PlotpointEnd();
        Assert.True(screens.navBar.isCorralled);

        player.Start(Saves.Season3);
        player.Tap("maxButton");
        Assert.True(player.CanTap("addEggs") && player.CanTap("settingsButton") && IsStoreOpen());
        player.Shot("all-open");

        bool IsStoreOpen() => !player.Find("storeButton").Get<NavButton>()!.isCorralled;
    }

    [Play("A reward rolls up in the bar at the top when it lands; what is spent goes at once")]
    public static void AmountsRoll(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToReward(reward => reward is CurrencyRewardData { currencyId: CurrencyIds.Beer });
        var label = player.Find("beerDataInfo").GetBelow<Label>().First();
        List<int> shown = [int.Parse(label.Text)];
        player.ClaimGoal(slot);
        player.WaitUntil(() => Note() == player.AmountOf(CurrencyIds.Beer), "the whole reward");
        Assert.Equal(shown.Order(), shown);
        Assert.True(shown.Distinct().Count() > 8, string.Join(" ", shown.Distinct()));

        player.SetAmount(CurrencyIds.Beer, 3);
        player.Wait(0.05f);
        Assert.Equal("3", label.Text);

        int Note()
        {
            shown.Add(int.Parse(label.Text));
            return shown[^1];
        }
    }

    [Play("After a slot's last goal the other tiles keep their places until the mouse has left them")]
    public static void GoalTilesStay(Player player)
    {
        player.Start(Saves.Season3);
        var slots = player.Season.episodeData.goalDataSequences;
        var slot = player.AdvanceToGoal(goal => slots.Any(one => one.goalIds[^1] == goal.goalData.id));
        var other = player.GoalTile((slot + 1) % slots.Length)!.Transform;
        var place = other.Position;
        player.ClaimGoal(slot);
        while (player.GoalTile(slot) is not null)
            player.OpenCrate();
        player.SeeCardsThrough();
        player.TapOver(other.Object);
        player.Wait(1);
        Assert.Equal(place, other.Position);

        player.Stage.Get<Input>().Move(default);
        player.Wait(0.1f);
        Assert.NotEqual(place, other.Position);
    }

    [Play("The bar and the shared data name the same currencies, in the alley and at the fair")]
    public static void BarCurrencies(Player player)
    {
        foreach (var save in new[] { Saves.Season3, Saves.InEvent })
        {
            player.Start(save);
            var views = player.Services.viewDataManager;
            var (bar, shared) = (views.Get<CurrencyBarViewData>(), views.Get<SharedViewData>());
            Assert.Equal(
                (shared.gameCurrencyId, shared.softCurrencyId, shared.hardCurrencyId, shared.burnCurrencyId),
                (bar.cashCurrencyId, bar.softCurrencyId, bar.hardCurrencyId, bar.burnCurrencyId)
            );
        }
    }

    [Play("A new goal is presented, and its dialog goes at once when it is confirmed")]
    public static void NewGoal(Player player)
    {
        player.Start(Saves.Season3);
        var services = player.Services;
        services.ShowDialog<NewGoalDialog>(dialog =>
        {
            dialog.Init(player.Game.Logic.content!, player.Season.goals[0]!, services);
            dialog.onClosePress += () => services.CloseDialog(dialog);
        });
        player.See("Customers");
        player.CheckShapes<NewGoalDialog>();
        player.Tap("ConfirmButton");
        player.Wait(0.1f);
        Assert.False(player.Sees<NewGoalDialog>());
    }
}
