namespace Vantor.Play;

public static class TutorialPlay
{
    private const float LongestSeason = 3600;

    [Play(
        "A new player follows Wendel to the autopilot, through all of the first season and its fire, to the second's television and free crate"
    )]
    public static void Tutorial(Player player)
    {
        var beginner = PlayFirstSeason(player);
        beginner.PlayUntil(player.Sees<VideoAdPromptDialog>, "the television", LongestSeason);
        player.Escape();
        beginner.PlayUntil(() => player.HasSeen("Episode2Seq101"), "the free crate", LongestSeason);
        player.SeeCardsThrough();
        player.SeeNothingLeftOfTutorial();

        player.KillAndRestart();
        player.Wait(1);
        Assert.Null(player.Scene());
        Assert.True(player.Services.screenController.timerGachaEnabled);
    }

    [Play("In a wide window, too, Wendel leads through the first season and its fire")]
    public static void WideTutorial(Player player)
    {
        player.Resize((int)Player.WideWindow.X, (int)Player.WideWindow.Y);
        PlayFirstSeason(player);
    }

    private static Beginner PlayFirstSeason(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player) { AtStep = player.Shot };
        beginner.PlayUntil(() => player.Season.businesses[0].businessSavedData.isAutomated, "the autopilot", withinSeconds: 240);
        beginner.PlayUntil(() => player.HasSeen("Episode1Seq105"), "the end of the lesson about cards");
        player.SeeNothingLeftOfTutorial();
        Assert.True(player.Season.businesses[1].businessSavedData.isPurchased);
        Assert.Equal(1, player.Card(CardIds.Founder).currentLevel);
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);

        var firstScenes = Saves.ScenesOf(player.Game).Select(scene => scene.id).ToList();
        beginner.IsEager = true;
        beginner.PlayUntil(player.Sees<DumpsterScreenView>, "the fire", LongestSeason);
        Assert.All(firstScenes, id => Assert.Contains(beginner.Steps, step => step.StartsWith(id, StringComparison.Ordinal)));

        beginner.PlayUntil(() => player.Sees("Room Service"), "the second season's title");
        return beginner;
    }

    [Play("A hand that clicks eight times a second on \"Next\" doesn't light the first fire. The button that comes last does")]
    public static void FireNotLitByReader(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeFire);
        new Beginner(player) { IsEager = true }.PlayUntil(player.Sees<DumpsterFireFtuePromptDialog>, "the window about the fire");
        player.Wait(0.5f);
        player.Shot("first-line");
        player.CheckShapes<DumpsterFireFtuePromptDialog>();
        var place = player.PlaceOf(player.Find("next"));
        player.ClickAt(place.X, place.Y, times: 24);

        player.Shot("last-line");
        player.CheckShapes<DumpsterFireFtuePromptDialog>();
        Assert.Equal((false, "ConfirmButton"), (player.Sees<DumpsterScreenView>(), player.AskedButton()));

        player.Tap("ConfirmButton");
        player.See<DumpsterScreenView>();
        player.SeeNo<PopupView>();
    }

    [Play("The lesson about the first fire comes also if the game ended during another scene in front of it")]
    public static void FirstFireAfterKill(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeFire);
        new Beginner(player).PlayUntil(() => player.HasSeen("Episode1Seq005"), "the scene before the fire");
        player.Server.WithPlayer(kept =>
        {
            kept.State["VantorContent1.Episode1Seq005.viewed"] = "true";
            kept.State["VantorContent1.activePlotpointId"] = "Episode1Seq006"; // seen already
        });
        player.KillAndRestart();
        new Beginner(player).PlayUntil(player.Sees<DumpsterFireFtuePromptDialog>, "the window about the fire");
    }

    [Play("The last goal's new card is shown before the window that lights the first fire, which would end its season")]
    public static void NewCardBeforeFire(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeFire);
        player.WaitUntil(() => player.Scene()?.data.id == "Episode1Seq005", "the scene before the fire");
        player.Services.presentationManager.InitCardUnlockPresentation(
            [new(CardIds.NightMayor, 1)],
            rewardResultCached: false,
            null,
            null
        );
        new Beginner(player).PlayUntil(player.Sees<CardUnlockDialog>, "the card");
        Assert.False(player.Sees<DumpsterFireFtuePromptDialog>());
        player.Escape();
        player.See<DumpsterFireFtuePromptDialog>();
    }

    [Play(
        "Wendel shows the television also if the game ended right after the claim, and says nothing about a crate that the player has found"
    )]
    public static void CrateFoundAlone(Player player)
    {
        const string LunchBox = "Product15";
        var beginner = CloseBeforeTelevision(player);
        player.Reopen();
        player.FollowArrow("adButton");
        player.See<VideoAdPromptDialog>();
        player.Wait(0.5f);
        player.Escape();
        var copies = player.CopiesOfAllCards();
        player.TapProduct(LunchBox);
        player.OpenCrate();
        Assert.Equal(copies + 6, player.CopiesOfAllCards()); // the lesson's own crate, which is better than the later ones

        beginner.PlayUntil(() => player.HasSeen("Episode2Seq101"), "the goal that the lesson follows", LongestSeason);
        Assert.DoesNotContain(beginner.Steps, step => step.StartsWith("Episode2Seq101", StringComparison.Ordinal));
        Assert.True(player.Services.screenController.timerGachaEnabled);
    }

    [Play("The lesson about the television waits for the crate of the lesson before it, and for new cards")]
    public static void TelevisionAfterCrate(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeFire);
        var beginner = new Beginner(player) { IsEager = true };
        beginner.PlayUntil(() => player.Sees("Room Service"), "the second season's title");
        player.SeeStoryThrough();
        var hotel = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 1e6);
        player.TapOn(hotel, "button");
        player.TapOn(hotel, "automateBubble");
        player.Tap("automateButton");
        player.WaitForDialogsToGo();
        player.Wait(1);

        player.ClaimGoal(1); // brings both lessons
        beginner.PlayUntil(player.Sees<GachaRewardsView>, "the free crate");
        player.Services.presentationManager.InitCardUnlockPresentation(
            [new(CardIds.NightMayor, 1)],
            rewardResultCached: false,
            null,
            null
        );
        player.Wait(1);
        Assert.Null(player.Scene());
        player.OpenCrate();
        player.See<CardUnlockDialog>();
        player.Wait(0.6f);
        player.Escape();
        player.WaitUntil(() => player.Scene() is not null, "the lesson");
        Assert.False(player.Services.presentationManager.HasPresentationType(PresentationType.SchemeModifier));
        player.FollowArrow("adButton");
        player.See<VideoAdPromptDialog>();
    }

    [Play("A claimed goal's scene plays before a lesson that fell due meanwhile, and what the lesson sells is seen opening")]
    public static void SceneBeforeLesson(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player);
        beginner.PlayUntil(() => player.HasSeen("Episode1Seq102"), "the end of the lesson about goals");
        beginner.PlayUntil(() => player.Season.goals[0]!.canClaim, "the goal that pays the second scheme's card");

        player.ClaimGoal(0);
        player.See<CardUnlockDialog>();
        player.LetPass(TimeSpan.FromMinutes(2)); // pays for the second scheme
        beginner.PlayUntil(() => player.Season.businesses[1].businessSavedData.isPurchased, "the second scheme");
        Assert.True(player.HasSeen("Episode1Seq002"));
        player.See<SchemeUnlockEffectView>();
        player.Wait(0.5f);
        player.Shot("opening");
        Assert.Null(player.Scene());
    }

    [Play("A lesson that falls due while the player looks at the cards begins there, and leads to the alley")]
    public static void LessonLeadsHome(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        new Beginner(player).PlayUntil(() => player.HasSeen("Episode1Seq103"), "the autopilot");
        player.CloseGreetings();
        player.Services.screenController.ShowScreen(ScreenId.GangCards);
        player.See("The Gang");
        player.LetPass(TimeSpan.FromMinutes(2)); // pays for the second scheme
        player.WaitUntil(() => player.Scene() is not null, "lesson");
        player.Wait(1);
        player.Shot("lesson");
        player.FollowArrow("button");
        Assert.True(player.Season.businesses[1].businessSavedData.isPurchased);
    }

    [Play("The autopilot's lesson waits for the new card of a goal that is claimed just as it falls due")]
    public static void LessonAfterNewCard(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player);
        beginner.PlayUntil(() => player.HasSeen("Episode1Seq102"), "the end of the lesson about goals");
        beginner.PlayUntil(() => player.Season.goals[0]!.canClaim, "the goal that pays a card");
        player.WaitUntil(() => player.Services.presentationManager.activePresentation is null, "end of the customers' reward");

        player.Tap("claimGoalButton");
        player.SetAmount(CurrencyIds.Cash, 4000);
        player.See<CardUnlockDialog>();
        player.Shot("card");
        Assert.Null(player.Scene());

        beginner.PlayUntil(() => player.HasSeen("Episode1Seq103"), "the end of the lesson about the autopilot");
        Assert.True(player.Season.businesses[0].businessSavedData.isAutomated);
        player.SeeNothingLeftOfTutorial();
    }

    [Play("A lesson waits out a lost connection, and begins again after a hard reset")]
    public static void TutorialTroubled(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player);
        beginner.PlayUntil(() => player.ArrowTarget() is not null, "the first arrow");

        player.ExpectError("didn't take a batch");
        player.Server.Fail("");
        player.Services.actionManager.QueueAction(
            new SetActivePlotpointAction(player.Services.timerService, "Episode1Seq101", player.Services.userData)
        );
        player.Services.actionManager.ForceProcessQueue(null);
        player.Patience = 60;
        player.See<ErrorDialog>();
        player.Wait(8);
        player.Shot("error");
        Assert.Equal("button", player.ArrowTarget()?.Name);

        player.Server.Recover();
        player.Services.screenController.HardReset();
        player.WaitForGame();
        beginner.PlayUntil(() => player.HasSeen("Episode1Seq101"), "the end of the first lesson");
        player.SeeNothingLeftOfTutorial();
        Assert.Equal(2, player.Season.businesses[0].businessSavedData.progression);
    }

    [Play("A lesson waits while the game, back from a pause, covers itself until a slow server has told the time")]
    public static void TutorialCovered(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.New);
        var beginner = new Beginner(player);
        beginner.PlayUntil(() => player.ArrowTarget() is not null, "the first arrow");

        player.Server.Delay("getServerTime", 7);
        player.Minimise(TimeSpan.FromHours(1));
        player.Wait(6);
        Assert.True(player.Services.screenController.isCovered());
        player.Wait(10);

        Assert.Equal("button", player.ArrowTarget()?.Name);
        beginner.PlayUntil(() => player.HasSeen("Episode1Seq101"), "the end of the first lesson");
        Assert.Equal(2, player.Season.businesses[0].businessSavedData.progression);
    }

    /// <summary>The game ends just after the claim that the lesson follows.</summary>
    private static Beginner CloseBeforeTelevision(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeFire);
        var beginner = new Beginner(player) { IsEager = true };
        beginner.PlayUntil(() => player.Sees("Room Service"), "the second season's title");
        beginner.PlayUntil(
            () => player.Season.seasonSavedData.GetNumberOfCompletedGoals() == 1,
            "the goal that the television follows",
            LongestSeason
        );
        player.SaveNow();
        player.Kill();
        return beginner;
    }
}
