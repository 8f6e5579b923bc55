/*
 * Plays the end of a season on the screen, from the prompt that lights the fire to the first page
 * of the next season. Most plays start from a save, take the steps through the helpers in
 * FireTaps, and then compare what the player owns with what the game said it paid. For that,
 * Holdings and HearRewards have to run after Start and before the fire is confirmed, and
 * AssertPaidOnce adds the two up afterwards. ShowRewards takes a shorter way: it puts the reward
 * view up with chosen rewards, without a season being burned, and its caller has to end the
 * Lifetime it returns.
 */
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Play;

public static class FirePlays
{
    /// <summary>
    /// Built from the Season8 save by playing on until the fire can be lit. SeasonEndPlays starts
    /// from it too, so a change here also changes what NoNextSeason sees.
    /// </summary>
    internal static readonly Save EighthSeasonDone = new(
        nameof(EighthSeasonDone),
        () => Saves.Season8,
        game => game.PlayUntilFire()
    );

    /// <summary>
    /// Walks through the first fire by hand instead of calling BurnSeason, because it looks at the
    /// prompt, the hand and the amounts between the steps.
    /// </summary>
    [Play(
        "The fire shows what it pays, presents its new cards, and leads to the second season, in which MAX stays on",
        AlsoWide = true
    )]
    public static void Fire(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.See("Time to tidy up!");
        player.Wait(0.5f);
        player.Shot("lit");
        // Switched on before the season burns, so that the check of maxMode in the second season
        // shows that the setting outlives the change of seasons.
        player.Services.screenController.navBar.SetMaxButtonState(true);
        player.Tap("goalsCompleteButton"); // the banner leads to the fire, as the dumpster beside it does
        player.See("Burns:");
        player.See("Stays:");
        player.See("Brings: at least 1"); // some ten cards
        player.Wait(0.5f);
        player.Shot("prompt");
        player.CheckShapes<DumpsterFirePromptDialog>();
        Assert.False(player.CanTap("UpgradeButton"));
        // Both must come before ConfirmButton is tapped: the amounts have to be the old ones, and
        // the listener has to be in place when the rewards are announced.
        var (before, rewards) = (Holdings(player), HearRewards(player));
        // ToList fixes the choice now. A lazy query would be filtered again later and would then
        // leave out just those cards that the fire has unlocked.
        var locked = player.Services.currencyManager.GetAllVantorCurrencies().Where(card => !card.isUnlocked).ToList();

        player.Tap("ConfirmButton");
        player.See<HandView>();
        // One tap is enough to make the hand go away, even if the player then waits. With the two
        // taps below it makes the three that PutOutFire also uses.
        player.Tap("fireButton");
        player.Wait(3);
        Assert.False(player.Sees<HandView>());
        player.Tap("fireButton");
        player.Tap("fireButton");
        player.Wait(1.55f);
        // The left argument is evaluated first, so the cards have to be unlocked before their
        // rewards are clicked through. The number unlocked must equal the number of rewards that
        // TakeFireRewards saw with a "New" badge.
        Assert.Equal(locked.Count(card => card.isUnlocked), player.TakeFireRewards());
        // Both ends of the range count: 10 and 100 pass. Eggs are summed apart from the rest, with
        // a lower limit of 5.
        Assert.InRange(rewards.Where(reward => reward.currencyId != CurrencyIds.Eggs).Sum(reward => reward.amount), 10, 100);
        Assert.InRange(rewards.Where(reward => reward.currencyId == CurrencyIds.Eggs).Sum(reward => reward.amount), 5, 100);
        // The summary adds up rewards of one currency: a card given as 3 and again as 4 has to
        // appear there as x7.
        foreach (var same in rewards.GroupBy(reward => reward.currencyId))
            player.See($"x{NumberFormatter.FormatDouble(same.Sum(reward => reward.amount))}");
        player.LeaveFire();

        player.See("Season 2");
        Assert.True(player.Services.screenController.navBar.maxMode);
        player.See("0 of");
        player.Wait(1);
        player.Shot("second-season");
        // Compared only in the new season, so that anything paid late, or paid again on the way
        // out, would show in the amounts.
        AssertPaidOnce(player, before, rewards);
    }

    /// <summary>
    /// Clicks with four different pauses, so that clicks fall at different moments of a reward's
    /// entrance. A new card's window must not be skipped at any of these speeds.
    /// </summary>
    [Play("Each new card of the fire gets its window, however quickly the player clicks on")]
    public static void FireInAHurry(Player player)
    {
        player.Start(Saves.BeforeFire);
        // The array keeps the same three cards for the four rounds, and its order is the order in
        // which their windows are expected.
        var cards = player.Services.currencyManager.GetAllVantorCurrencies().Where(card => !card.isUnlocked).Take(3).ToArray();
        foreach (var pause in new[] { 0, 0.125f, 0.5f, 1.1f })
        {
            var fire = ShowRewards(player, [.. cards.Select(card => new RewardResult(card.upgradeableId, 2))]);
            var (isOver, windows) = (false, 0);
            // ShowRewards returns with the first reward up and no click on it yet, so the handler
            // is in place before the clicks that can finish the view.
            player.See<DumpsterFireRewardView>().onRewardViewFinished += () => isOver = true;
            while (!isOver)
            {
                // Without a window the player clicks on; with one, the lower half of the loop
                // names it and closes it.
                if (player.Services.dialogManager.activeDialogCount == 0)
                {
                    player.TapOver(player.Find("fireButton"));
                    player.Wait(pause);
                    continue;
                }

                // The index rises with each window, so the names must come in the order of the
                // rewards. A fourth window would run past the end of the array and fail the play.
                player.See(player.NameOf(cards[windows++].upgradeableId));
                CloseNewCard(player);
                player.Wait(0.5f);
            }

            // Catches a window left out at the end, which the check of names inside the loop can't
            // notice.
            Assert.Equal(cards.Length, windows);
            fire.End();
        }
    }

    /// <summary>
    /// Covers two presentations that compete: a payout is handed over while the prompt is open, and
    /// the fire is confirmed straight after it.
    /// </summary>
    [Play("A new card that is still on its way gets its window before the fire that the player lights")]
    public static void FireAfterNewCard(Player player)
    {
        player.Start(Saves.BeforeThirdFire);
        player.Tap("ascendButton");
        player.WaitUntil(() => player.CanTap("ConfirmButton"), "prompt");
        var card = player.Services.currencyManager.GetAllVantorCurrencies().First(card => !card.isUnlocked);
        // Presented before the tap on ConfirmButton, so that the card is already waiting when the
        // fire is lit.
        player.Services.presentationManager.PresentPayout([new(card.upgradeableId, 1)], player.See<GoalBarView>().Transform);
        player.Tap("ConfirmButton");
        player.See<CardUnlockDialog>();
        // Still two while the card's window is open: the season must not burn until the window has
        // been dealt with. It becomes three once the fire is on the screen.
        Assert.Equal(2, player.SeasonsCompleted());
        player.SeeCardsThrough();
        player.See<DumpsterFireRewardView>();
        Assert.Equal(3, player.SeasonsCompleted());
    }

    /// <summary>
    /// Gives one locked card as 3 and then as 4. The badge belongs to both rewards, the window only
    /// to the first.
    /// </summary>
    [Play("A new card that the fire gives twice has its badge both times, and one window")]
    public static void FireGivesTwice(Player player)
    {
        player.Start(Saves.BeforeFire);
        var hotel = player.Services.currencyManager.GetAllVantorCurrencies().First(card => !card.isUnlocked).upgradeableId;
        var fire = ShowRewards(player, new(hotel, 3), new(hotel, 4));
        player.See("New");
        player.See("x3");
        CloseNewCard(player);
        // Closing the window must not move on to the next reward by itself.
        player.See("x3"); // until the player clicks
        player.Tap("fireButton");
        player.See("x4");
        // Leaves a second window time to open, so that the count of zero below means that none
        // came.
        player.Wait(1.5f);
        player.Shot("again");
        Assert.True(player.Sees("New"));
        Assert.Equal(0, player.Services.dialogManager.activeDialogCount);
        fire.End();
    }

    /// <summary>
    /// Compares the power bar twice: partly filled at the start, and at its full width once the
    /// power has been upgraded to the maximum.
    /// </summary>
    [Play("A season that isn't done can't burn; its prompt explains the fire's size and leads to Helmo's cards")]
    public static void FireNotYet(Player player)
    {
        player.Start(Saves.Season8);
        player.See(
            $"{player.Season.seasonSavedData.GetNumberOfCompletedGoals()} of {player.Season.seasonData.numberOfGoalsRequired} goals"
        );
        player.Tap("ascendButton");
        player.CheckShapes<DumpsterFirePromptDialog>();
        player.See("Nothing to Hide Yet");
        Assert.False(player.CanTap("ConfirmButton"));
        var power = player.Services.GetPowerInfo(Economy.CATEGORY_ASCENSION_POWER)!.Value;
        Assert.True(power.currentLevelPowerBase > 0);
        // Both are measured from the base of the current level. With a base of 100, a target of
        // 300 and a power of 150, reached is 50 and needed is 200, so a quarter of the bar should
        // be filled.
        var (reached, needed) = (
            power.power - power.currentLevelPowerBase,
            power.nextLevelPowerTarget - power.currentLevelPowerBase
        );
        // Measured now, since the upgrades below change the bar.
        var width = WidthOfPower(player);

        // The info window lies over the prompt. Escape may close only the upper one, as
        // UpgradeButton of the prompt is tapped next.
        player.Tap("moreInfoButton");
        player.See<GangPerkInfoDialog>();
        player.Wait(0.5f);
        player.Escape();
        player.Tap("UpgradeButton");
        player.SeeNo<DumpsterFirePromptDialog>();
        Assert.Equal(ScreenId.GangCards, player.Services.screenController.currentScreen);

        // Gives enough of the card and of beer for the upgrades in the loop, which would otherwise
        // fail for want of either.
        player.SetAmount(CardIds.Toasted, 500);
        player.SetAmount(CurrencyIds.Beer, 50_000);
        // Runs until the power is at its maximum. An upgrade that is refused fails at once, so the
        // loop can't go round without progress.
        while (player.Services.GetPowerInfo(Economy.CATEGORY_ASCENSION_POWER) is { isMax: false })
            Assert.True(FindFireCard(player).TryUpgrade(player.Season));
        player.Tap("homeButton");
        player.Tap("ascendButton");
        player.See("MAX");
        player.Wait(0.5f);
        player.Shot("biggest");
        // At the maximum the bar is full, so its width now serves as the whole. In the example
        // above, 50 / 200 must equal the old width over the full one, give or take 0.01.
        Assert.Equal(reached / needed, width / WidthOfPower(player), 0.01); // each level begins with an empty bar
        Assert.False(player.CanTap("UpgradeButton"));
    }

    /// <summary>Ends when the first reward is up.</summary>
    private static Lifetime ShowRewards(Player player, params RewardResult[] rewards)
    {
        var (services, fire) = (player.Services, new Lifetime());
        // Handed over before the view starts its flow, in the same order as the rewards that the
        // flow gets.
        services.presentationManager.CacheNewCardsRewardsResult(rewards);
        var data = services.viewDataManager.Get<DumpsterFireRewardViewData>();
        // The view is tied to the Lifetime that is returned, so it stays up until the caller calls
        // End.
        var view = fire.AddView<DumpsterFireRewardView>(services.viewManager, data);
        view.Init(data, services);
        view.StartRewardFlow(rewards);
        player.PutOutFire();
        return fire;
    }

    /// <summary>
    /// The button's name is spelled with a capital in one window and without in another, so either
    /// is accepted. Waiting for one of them keeps the picture from being taken before the window
    /// can be used.
    /// </summary>
    private static void CloseNewCard(Player player)
    {
        player.WaitUntil(() => player.CanTap("ContinueButton") || player.CanTap("continueButton"), "the new card's window");
        player.Shot("new-card");
        player.TapFirstOf("ContinueButton", "continueButton");
    }

    /// <summary>
    /// Looks for a card that raises the fire's power and can be upgraded right now. It is asked
    /// again before each upgrade, as the last one may have made another card the first that fits;
    /// if none fits, First throws.
    /// </summary>
    private static VantorCurrency FindFireCard(Player player) =>
        player
            .Services.currencyManager.GetAllVantorCurrencies()
            .Where(card => card.GetModifiersAffectingTheseCategories([Economy.CATEGORY_ASCENSION_POWER]).Count > 0)
            .First(card => card.isUnlocked && card.CanUpgrade());

    /// <summary>
    /// Needs exactly one sprite named "fill" below the power view; with none or several, Single
    /// throws.
    /// </summary>
    private static float WidthOfPower(Player player) =>
        player.See<PowerProgressView>().Object.GetBelow<Sprite>().Single(sprite => sprite.Object.Name == "fill").Transform.Size.X;

    /// <summary>
    /// The season's number goes on counting while its index starts over: after eight seasons,
    /// "Season 9" is index 0 with a playthrough count of 1.
    /// </summary>
    [Play("After the eighth season the next round begins")]
    public static void NextRound(Player player)
    {
        player.Start(EighthSeasonDone);
        player.BurnSeason();
        player.See("Season 9");
        var saved = player.Services.screenController.content.vantorContentSavedData;
        Assert.Equal((0, 1), (saved.currentSeasonIndex, saved.currentSeasonPlaythroughCount));
        player.Wait(1);
        player.Shot("second-round");
    }

    /// <summary>
    /// Opens the dialog directly with three lines. Two taps on "next" lead to the last one, and
    /// only there may ConfirmButton react.
    /// </summary>
    [Play("The tutorial's prompt is paged through before it can be confirmed, and can't be closed")]
    public static void FireExplained(Player player)
    {
        player.Start(Saves.BeforeFire);
        var confirmed = 0;
        LocalizableString[] lines = [new("Tutorial.fire1"), new("Tutorial.fire2"), new("Tutorial.fire3")];
        player.Services.ShowDialog<DumpsterFireFtuePromptDialog>(dialog =>
        {
            dialog.Init(null, seasonIndex: 0, showPower: true, lines, new("SeasonEnd.start"), player.Services);
            dialog.onConfirmButtonPress += () => confirmed++;
        });

        player.Wait(0.5f);
        player.Shot("next");
        player.Tap("next");
        // Tried on the second line: that line must still be readable afterwards, so Escape has
        // neither closed the dialog nor turned the page.
        player.Escape();
        player.See("stay with you");
        Assert.False(player.CanTap("ConfirmButton"));
        player.Tap("next");
        player.CheckShapes<DumpsterFireFtuePromptDialog>();
        player.Tap("ConfirmButton");
        // The second tap stands for a double click; the counter must stay at one.
        player.Tap("ConfirmButton");
        Assert.Equal(1, confirmed);
    }

    /// <summary>
    /// Runs the same fire once with clicks and once with keys, without waiting for any step to
    /// finish. Only the end counts: one season completed, and amounts that match the announced
    /// rewards.
    /// </summary>
    [Play("Wild clicks and wild keys lead through the fire, and it pays once")]
    public static void FireTappedWildly(Player player)
    {
        foreach (var usesKeys in new[] { false, true })
        {
            player.Start(Saves.BeforeFire);
            var (before, rewards) = (Holdings(player), HearRewards(player));
            TapWildly(player, "ascendButton", 3);
            TapWildly(player, "ConfirmButton", 5);

            // The fixed seed repeats the same clicks in each run, so a failure can be played
            // again.
            var dice = new Random(1);
            for (var presses = 0; player.Sees<DumpsterScreenView>(); presses++)
            {
                Assert.True(presses < 2000, "The fire doesn't end.");
                // Even presses are Escape and odd ones Enter. Clicks stay at 0.5 across and vary
                // only in height.
                if (usesKeys)
                    player.Press(presses % 2 == 0 ? Key.Escape : Key.Enter); // the first doesn't close what Wendel explains
                else
                    player.TapAt(0.5f, dice.NextSingle());
            }

            AssertPaidOnce(player, before, rewards);
            player.Close();
        }
    }

    /// <summary>
    /// Repeats the fire from the start, each time a step further, then kills the game and opens it
    /// again. A state in between, such as rewards without the new season, fails one of the two
    /// branches.
    /// </summary>
    [Play("Killed at any step of the fire, the game comes back with the old season, or with the new one and all its rewards")]
    public static void FireInterrupted(Player player)
    {
        Action[] steps =
        [
            () => player.Tap("ascendButton"),
            () => player.Tap("ConfirmButton"),
            player.PutOutFire,
            () => player.TakeFireRewards(),
            () => player.Tap("continueButton"),
            () => player.Tap("advanceButton"),
        ];
        var outcomes = new HashSet<int>();
        // Seven runs: one to six steps with the server answering, and then three steps with the
        // server silent about saves.
        foreach (var (count, isOnline) in Enumerable.Range(1, steps.Length).Select(count => (count, true)).Append((3, false)))
        {
            player.Start(Saves.BeforeFire);
            var (before, rewards) = (Holdings(player), HearRewards(player));
            // Silenced only after the start, so the saves that go unanswered are those made during
            // the fire.
            if (!isOnline)
            {
                player.Server.Silence("saveUser");
            }

            // A count of 3 runs the prompt, the confirmation and PutOutFire, and the kill comes
            // right after.
            foreach (var step in steps[..count])
                step();
            player.Kill();
            player.Server.Recover();
            player.Reopen();

            outcomes.Add(player.SeasonsCompleted());
            // With no season completed the holdings must be exactly the old ones; otherwise the
            // rewards heard before the kill must be there after it.
            if (player.SeasonsCompleted() == 0)
            {
                Assert.Equal(before, Holdings(player));
                player.See("Time to tidy up!");
            }
            else
            {
                AssertPaidOnce(player, before, rewards);
                player.See("Season 2");
            }

            player.Close();
        }

        // Both outcomes have to occur, or one of the branches above would go untested. Order is
        // needed because a set promises no order.
        Assert.Equal([0, 1], outcomes.Order());
    }

    private static void TapWildly(Player player, string name, int times)
    {
        player.WaitUntil(() => player.CanTap(name), name);
        // Worked out once, before the first tap. Later taps land on the same spot even if the
        // button has moved or gone, as those of an impatient player do.
        var place = player.Stage.Get<Screen>().Camera.ToScreen(player.Find(name).Transform.WorldBounds.Centre);
        var input = player.Stage.Get<Input>();
        // No wait stands between the taps, so the game gets no pause in which to react to the
        // first.
        for (var taps = 0; taps < times; taps++)
        {
            input.Press(place);
            input.Release(place);
        }

        player.Wait(0.1f);
    }

    /// <summary>
    /// Returns an empty list that fills when the current season announces its payment. It has to be
    /// called again after each Start, because it listens to the season of that moment.
    /// </summary>
    private static List<RewardResult> HearRewards(Player player)
    {
        var rewards = new List<RewardResult>();
        player.Season.onAscendReceivedData += paid => rewards.AddRange(paid);
        return rewards;
    }

    /// <summary>All that outlasts a season.</summary>
    private static Dictionary<string, double> Holdings(Player player) =>
        player
            .Services.currencyManager.GetAllVantorCurrencies()
            .Select(card => card.currencyData.id)
            .Concat([CurrencyIds.Beer, CurrencyIds.Eggs])
            .ToDictionary(id => id, player.AmountOf);

    /// <summary>
    /// Expects a game that began with no season completed, as the total has to be exactly one. A
    /// currency held at 4 and rewarded with 3 and 4 must now stand at 11; one without a reward must
    /// be unchanged.
    /// </summary>
    private static void AssertPaidOnce(Player player, Dictionary<string, double> before, List<RewardResult> rewards)
    {
        // With an empty list the loop would only compare old amounts with new ones and say nothing
        // about the payment.
        Assert.NotEmpty(rewards);
        Assert.Equal(1, player.SeasonsCompleted());
        foreach (var (id, amount) in before)
            Assert.Equal(
                (id, amount + rewards.Where(reward => reward.currencyId == id).Sum(reward => reward.amount)),
                (id, player.AmountOf(id))
            );
    }
}
