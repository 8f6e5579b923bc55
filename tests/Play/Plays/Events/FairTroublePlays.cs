using Tessaro.Engine;

namespace Vantor.Play;

public static class FairTroublePlays
{
    [Play("Killed on the way home, on the way back and during the claim: nothing is lost, nothing is paid twice")]
    public static void FairKilled(Player player)
    {
        player.Start(Saves.InEvent);
        player.WinTickets(150, 400);
        player.CloseAndRestart(TimeSpan.Zero);
        var tickets = player.Track().totalCurrencyCollected;

        player.Tap("leaveFairBubble");
        player.KillAndRestart(TimeSpan.Zero);
        player.WaitForAlley();
        player.Tap("fairBubble");
        player.Tap("entryButton");
        player.WaitUntil(() => !player.IsInGame, "the restart");
        player.KillAndRestart(TimeSpan.Zero);
        player.WaitForFair();
        Assert.Equal(tickets, player.Track().totalCurrencyCollected);

        player.KillAndRestart(TimeSpan.FromDays(8));
        player.WaitForAlley();
        var speakers = player.AmountOf(CardIds.Speaker);
        foreach (var arrives in new[] { false, true })
        {
            player.OpenPrizes();
            player.SaveNow();
            if (arrives)
                player.Server.LoseReply("saveUser");
            else
                player.Server.Silence("saveUser");
            player.Tap("collectPrizesButton");
            player.Wait(0.5f);
            player.Kill();
            player.Server.Recover();
            player.Reopen();
            player.WaitForAlley();
            Assert.Equal(speakers + (arrives ? 1 : 0), player.AmountOf(CardIds.Speaker));
        }

        Assert.False(player.CanTap("prizesBubble"));
    }

    [Play("A new card among the fair's prizes gets its window, but not over a crate that is about to open")]
    public static void PrizesBesideCrate(Player player)
    {
        foreach (var opensCrate in new[] { false, true })
        {
            player.Start(Saves.Season3);
            var services = player.Services;
            var prizes = services.OpenWindow<VantorCollectEventRewardsDialog>(dialog => dialog.Init(null, null, services));
            prizes.ClaimRewardsAnimated([new(CardIds.Countess, 1)]);
            if (opensCrate)
                services.rewardAnimationManager.AnimateGachaCollect(
                    "Reward711",
                    [new(CurrencyIds.Beer, 5)],
                    RewardResult.none,
                    true,
                    null
                );
            player.WaitUntil(() => !services.presentationManager.HasPresentationType(PresentationType.FloatingReward), "arrival");
            Assert.Equal(!opensCrate, services.presentationManager.HasPresentationType(PresentationType.CardUnlock));
        }
    }

    [Play("A new card among the fair's prizes gets its window although the game restarted while a crate waited for the server")]
    public static void PrizesAfterWaitingCrate(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToCrate();
        player.Server.Silence("gacha/getDiceBag");
        player.CloseAndRestart(); // the bags are gone with the program
        player.Wait(1);
        player.TapOver(player.GoalTile(slot)!.Object);
        player.WaitUntil(() => player.Services.rewardManager.ProcessingGachaReward, "the wait for the crate");
        player.Services.screenController.HardReset();
        player.WaitUntil(() => !player.IsInGame, "the restart");
        player.Server.Recover();
        player.WaitForGame();

        var services = player.Services;
        var prizes = services.OpenWindow<VantorCollectEventRewardsDialog>(dialog => dialog.Init(null, null, services));
        prizes.ClaimRewardsAnimated([new(CardIds.Countess, 1)]);
        services.CloseDialog(prizes);
        player.See<CardUnlockDialog>();
    }

    [Play("A new card that is still on its way gets its window before the player goes to the fair, or home from it")]
    public static void FairAfterNewCard(Player player)
    {
        player.Start(Saves.InEvent);
        FindCard();
        player.Tap("leaveFairBubble");
        SeeCard();
        player.WaitForAlley();

        player.Tap("fairBubble");
        player.WaitUntil(() => player.CanTap("entryButton"), "the invitation");
        FindCard();
        player.Tap("entryButton");
        SeeCard();
        player.WaitForFair();

        void FindCard()
        {
            var card = player.Services.currencyManager.GetAllVantorCurrencies().First(card => !card.isUnlocked);
            player.Services.presentationManager.PresentPayout(
                [new(card.upgradeableId, 1)],
                player.See<NotificationHubView>().Transform
            );
        }

        void SeeCard()
        {
            player.See<CardUnlockDialog>();
            player.Wait(1);
            player.Tap("continueButton");
        }
    }

    [Play("A player who is killed while entering and comes back after the end finds the alley")]
    public static void FairMissed(Player player)
    {
        player.Start(Saves.InEvent);
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        player.Tap("fairBubble");
        player.Tap("entryButton");
        player.WaitUntil(() => !player.IsInGame, "the restart");
        player.KillAndRestart(TimeSpan.FromDays(8));
        player.WaitForAlley();
    }

    [Play("Who closes the window on the way to the fair, and comes back at the next one, first gets the prizes that wait")]
    public static void FairMissedUntilNext(Player player)
    {
        player.Start(Saves.InEvent);
        player.WinTickets(150, 400);
        player.Wait(1);
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        var end = player.FairRound().End;
        player.Tap("fairBubble");
        player.Tap("entryButton");
        player.WaitUntil(() => !player.IsInGame, "the restart");
        player.CloseAndRestart(end.AddDays(2).AddHours(1) - player.Stage.Clock.UtcNow);
        player.WaitForAlley();
        player.OpenPrizes();
        player.CollectPrizes();
        player.EnterFair();
    }

    [Play("A player who has won nothing at the fair is told so kindly, and has nothing to collect")]
    public static void FairWithoutPrize(Player player)
    {
        player.Start(Saves.Season3);
        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.EnterFair();
        player.CloseAndRestart(player.FairRound().End.AddHours(1) - player.Stage.Clock.UtcNow);
        player.WaitForAlley();
        player.OpenPrizes();
        player.See("No prize this time");
        Assert.False(player.Sees("Prize 1"));
        player.CheckDialog<VantorCollectEventRewardsDialog>("nothing");
        player.Tap("collectPrizesButton");
        player.SeeNo<VantorCollectEventRewardsDialog>();
        Assert.False(player.CanTap("prizesBubble"));
    }

    [Play("A goal that is claimed while the fair's prizes fly takes nothing from their new cards' dialogs")]
    public static void FairPrizesAndGoal(Player player) =>
        ClaimWhilePrizesFly(player, () => player.AdvanceToReward(reward => reward is not VantorGachaRewardData));

    [Play("A goal that pays a crate takes nothing from them either: the new cards are shown when it is open")]
    public static void FairPrizesAndCrate(Player player) => ClaimWhilePrizesFly(player, () => player.AdvanceToCrate());

    private static void ClaimWhilePrizesFly(Player player, Func<int> findGoal)
    {
        player.Start(Saves.Season3);
        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.EnterFair();
        player.WinTickets(150, 400, 800, 1300, 1700, 1900, 2100);
        player.CloseAndRestart(player.FairRound().End.AddHours(1) - player.Stage.Clock.UtcNow);
        player.WaitForAlley();
        var slot = findGoal();
        string[] prizes = [CardIds.Speaker, CardIds.Moustache, CardIds.Fireflies, CardIds.Captain];
        var newCard = prizes.First(card => !player.Card(card).isUnlocked);
        player.OpenPrizes();
        player.Tap("collectPrizesButton");
        player.SeeNo<VantorCollectEventRewardsDialog>();
        player.TapOver(player.GoalTile(slot)!.Object);
        player.WaitUntil(() => player.Sees<GachaRewardsView>() || player.Sees<CardUnlockDialog>(), "crate or new card");
        if (player.Sees<GachaRewardsView>())
            player.OpenCrate();
        player.See<CardUnlockDialog>();
        player.See(player.NameOf(newCard));
    }

    [Play("The fair ends while the player is at home: its bubble turns into the prizes")]
    public static void FairEndsAtHome(Player player)
    {
        player.Start(Saves.InEvent);
        player.WinTickets(150);
        player.Wait(0.1f); // the celebration has begun, and lets nobody out before its end
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        player.MinimiseUntil(player.FairRound().End.AddSeconds(-20));
        player.Tap("fairBubble");
        player.See<VantorEventEntryDialog>();
        player.LetPass(TimeSpan.FromSeconds(20));
        player.SeeNo<VantorEventEntryDialog>();

        var beer = player.AmountOf(CurrencyIds.Beer);
        player.OpenPrizes();
        player.CollectPrizes();
        Assert.True(player.AmountOf(CurrencyIds.Beer) >= beer + 50);
    }

    [Play("Broken events in the list cost only themselves, and a fair whose list doesn't come can be played and left")]
    public static void FairBadList(Player player)
    {
        player.Load(Saves.InEvent);
        player.ExpectError("An event is left out");
        player.Server.Reply(
            "getEvents",
            """{"success":1,"serverTime":0,"updateServerTime":false,"eventUrls":[{"contentId":"VantorContent2"},{"contentId":"../x"},7]}"""
        );
        player.Launch();
        player.WaitForFair();
        player.See("no time");
        foreach (var button in new[] { "eventRewardsButton", "leaderboardButton" })
        {
            player.Tap(button);
            player.See("isn't picking up");
            player.Tap("continueButton");
        }

        player.Server.Recover();
        player.LetPass(TimeSpan.FromSeconds(31));
        player.SeeNo("no time");
        player.Find("milestoneRewardMiniCardView");
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
    }

    [Play("A fair whose pictures don't come is announced in plain colours, and can be entered")]
    public static void FairWithoutPictures(Player player)
    {
        player.Load(Saves.Season3);
        player.Server.Fail("preshow");
        player.ExpectError("AssetManager failed to download assets");
        player.Launch(downloadsAssets: true);
        player.Tap("confirmButton");
        player.WaitForGame();
        player.GoToAnnouncement();
        player.WaitLongFor(() => player.CanTap("fairBubble"), "the bubble");
        player.Tap("fairBubble");
        player.See("It opens on");
        player.CheckDialog<VantorEventPreShowDialog>("announced");
        player.Escape();

        player.MinimiseUntil(player.FairRound().Start.AddMinutes(1));
        player.EnterFair();
        player.See("1/10");
    }

    [Play("A player whose fair is missing or damaged is told so once, and finds the alley")]
    public static void FairWithoutBundle(Player player)
    {
        var bundle = $"{Fair.ContentId}/{Loader.EVENT_BUNDLE_SUFFIX}".ToLowerInvariant();
        player.ExpectError("AssetManager failed to load bundles");
        var file = File.ReadAllBytes(
            Path.Combine(AppContext.BaseDirectory, "content/AssetBundles", BuildConfig.PLATFORM, "Remote", bundle)
        );
        var changed = (byte[])file.Clone();
        changed[file.Length / 2] ^= 1;
        foreach (var damaged in new[] { null, [], file[..(file.Length / 2)], changed })
        {
            player.Load(Saves.InEvent);
            if (damaged is null)
                player.Server.Fail(bundle);
            else
                player.Server.Reply(bundle, damaged);
            player.Launch(downloadsAssets: true);
            player.Tap("confirmButton");
            player.See<EmbeddedErrorDialog>();
            player.Wait(0.5f);
            player.Shot("error");
            player.Escape();
            player.WaitForAlley();
        }
    }

    [Play("The invitation opens once, however often the bubble is clicked and although the leaderboard's prizes never come")]
    public static void FairInvitationInTrouble(Player player)
    {
        player.Start(Saves.Season3);
        player.MinimiseUntil(Fair.NextStart(player.Server, player.Stage.Clock.UtcNow).AddMinutes(1));
        player.Server.Delay("getTiersConfig", 8);
        var bubble = player.Find("fairBubble");
        player.Tap("fairBubble");
        player.Wait(0.3f);
        player.TapOver(bubble);
        player.Escape();
        player.Wait(5);
        Assert.Equal(1, player.Services.dialogManager.activeDialogCount);
        player.See<VantorEventEntryDialog>();
        player.Escape();
        player.Wait(5);
        player.SeeNo<VantorEventEntryDialog>();

        player.Tap("fairBubble");
        player.See<SpinnerBlockerView>();
        player.CloseAndRestart();
    }

    [Play("A new list of events that comes while the player presses a bubble doesn't take the click away")]
    public static void FairListUnderTap(Player player)
    {
        player.Start(Saves.Season3);
        player.MinimiseUntil(Fair.NextStart(player.Server, player.Stage.Clock.UtcNow).AddMinutes(1));
        player.Services.eventManager.UpdateActiveEventData();
        player.Hold("fairBubble", 0.5f);
        player.Tap("entryButton");
        player.WaitForFair();
        player.Services.eventManager.UpdateActiveEventData();
        player.Hold("leaveFairBubble", 0.5f);
        player.WaitForAlley();
    }

    [Play(
        "The fair ends under a scene, a celebration, the leaderboard and a crate, which opens first: the way home is open, and the prizes are there"
    )]
    public static void FairEndsInTheMiddle(Player player)
    {
        (string Name, Action Begin)[] pastimes =
        [
            ("scene", () => player.Services.screenController.Cheat_TriggerPlotpointId($"{Fair.SeasonId}Seq002")),
            ("celebration", () => player.WinTickets(400, 800, 1300)),
            ("leaderboard", () => Boards.Open(player)),
            ("crate", () => OpenFreeCrate(player)),
        ];
        foreach (var (name, begin) in pastimes)
        {
            player.Start(Saves.InEvent);
            var end = player.FairRound().End;
            player.MinimiseUntil(end.AddSeconds(-20));
            player.LetPass(end.AddSeconds(-4) - player.Stage.Clock.UtcNow);
            begin();
            if (player.Sees<GachaScreenView>())
            {
                player.LetPass(TimeSpan.FromSeconds(5));
                player.OpenCrate();
                player.SeeCardsThrough();
            }

            player.See<VantorEventEndDialog>();
            player.Wait(1);
            player.Shot(name);
            player.Tap("goHomeButton");
            player.WaitForAlley();
            player.See<EventRewardsNotificationView>();
        }
    }

    [Play("The fair closes at the very moment of the player's return, or is long closed: no welcome covers the way home")]
    public static void FairClosedOnReturn(Player player)
    {
        player.Start(Saves.InEvent);
        player.WinTickets(400);
        player.Wait(0.5f); // the welcome has to wait for the celebration
        foreach (var time in new[] { player.FairRound().End - player.Stage.Clock.UtcNow, TimeSpan.FromHours(9) })
        {
            player.Minimise(time);
            player.Wait(5);
            player.See<VantorEventEndDialog>();
            player.SeeNo<WelcomeBackDialog>();
        }

        player.Tap("goHomeButton");
        player.WaitForAlley();
    }

    [Play(
        "The fair closes behind a page of ours in the browser, or under its thanks: the way home is open, and the alley pays the eggs"
    )]
    public static void FairEndsBehindPage(Player player)
    {
        foreach (var isThanked in new[] { false, true })
        {
            player.Start(Saves.InEvent);
            var (eggs, end) = (player.AmountOf(CurrencyIds.Eggs), player.FairRound().End);
            player.MinimiseUntil(end.AddSeconds(-20));
            player.TapSetting("fanClubButton");
            player.Stage.Get<AppState>().SetFocus(false);
            if (isThanked)
                player.Stage.Get<AppState>().SetFocus(true);
            player.LetPass(end.AddSeconds(2) - player.Stage.Clock.UtcNow);
            player.Stage.Get<AppState>().SetFocus(true);
            player.Wait(1);
            player.Shot($"closed{isThanked}");
            player.Tap("goHomeButton");
            player.WaitForAlley();
            player.WaitUntil(() => player.AmountOf(CurrencyIds.Eggs) > eggs, "the eggs");
            player.SeeNo<FreeEggsRewardDialog>();
        }
    }

    [Play("The fair closes while the player is on the way there, who finds the alley, or the way home")]
    public static void FairEndsOnTheWay(Player player)
    {
        foreach (var secondsLeft in new[] { 1, 3 })
        {
            player.Start(Saves.InEvent);
            player.Tap("leaveFairBubble");
            player.WaitForAlley();
            var end = player.FairRound().End;
            player.MinimiseUntil(end.AddSeconds(-20));
            player.Tap("fairBubble");
            player.See<VantorEventEntryDialog>();
            player.LetPass(end.AddSeconds(-secondsLeft) - player.Stage.Clock.UtcNow);
            player.Tap("entryButton");
            player.WaitUntil(() => !player.IsInGame, "the restart");
            player.WaitForGame();
            if (player.Services.userData.contentId == Fair.ContentId)
                player.Tap("goHomeButton");
            player.WaitForAlley();
            player.See<EventRewardsNotificationView>();
        }
    }

    private static void OpenFreeCrate(Player player)
    {
        player.Tap("freeCrateButton");
        player.Tap("openButton");
        player.See<GachaScreenView>();
    }
}
