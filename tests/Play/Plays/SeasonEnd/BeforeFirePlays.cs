namespace Vantor.Play;

/// <summary>What the player has earned comes before the fire that ends its season.</summary>
public static class BeforeFirePlays
{
    private static readonly Save FirstSeasonsLastGoals = new(
        nameof(FirstSeasonsLastGoals),
        () => Saves.AfterTutorial,
        PlayUntilLastGoals
    );

    private static readonly Save ThirdSeasonsLastGoals = new(
        nameof(ThirdSeasonsLastGoals),
        () => Saves.Season3,
        PlayUntilLastGoals
    );

    [Play("The window that lights the first fire can't be left, so it waits until the player has claimed all that is done")]
    public static void FirstFireWaitsForGoals(Player player)
    {
        player.ReadsStory = true;
        player.Start(FirstSeasonsLastGoals);
        player.Wait(1);
        var (last, other) = (FindGoal<CurrencyRewardData>(player), FindGoal<VantorGachaRewardData>(player));
        player.ClaimGoal(last);
        for (var turns = 0; !player.HasSeen("Episode1Seq005"); turns++)
        {
            Assert.True(turns < 200, "The season's last scene doesn't end.");
            player.FollowStory();
            player.Wait(0.1f);
        }

        SeeNoWindow();
        player.CloseAndRestart();
        SeeNoWindow();

        player.ClaimGoal(other);
        player.OpenCrate();
        player.SeeCardsThrough();
        player.See<DumpsterFireFtuePromptDialog>();

        void SeeNoWindow()
        {
            player.Wait(2);
            Assert.False(player.Sees<DumpsterFireFtuePromptDialog>());
        }
    }

    [Play("The window that lights the first fire comes after all scenes that are due, also if one of them leads to it early")]
    public static void FirstFireWaitsForScenes(Player player)
    {
        player.ReadsStory = true;
        foreach (var leadsToFire in new[] { false, true })
        {
            player.Start(FirstSeasonsLastGoals);
            player.Wait(1);
            var (first, last) = (FindGoal<VantorGachaRewardData>(player), FindGoal<CurrencyRewardData>(player));
            var scene = leadsToFire
                ? AddSceneAfterClaim(player, first, "<VantorPlotpointNextSequenceAction sequenceId='Episode1Seq106'/>")
                : AddSceneAfterClaim(player, last);
            player.ClaimGoal(first);
            SeeUntil(() => player.HasSeen("Episode1Seq005"), "The season's last scene");
            player.ClaimGoal(last);
            SeeUntil(player.Sees<DumpsterFireFtuePromptDialog>, "The window");
            Assert.True(player.HasSeen(scene));
        }

        void SeeUntil(Func<bool> isThere, string what)
        {
            for (var turns = 0; !isThere(); turns++)
            {
                Assert.True(turns < 200, $"{what} doesn't come.");
                if (!player.FollowStory())
                    player.SeeCardsThrough();
                player.Wait(0.1f);
            }
        }
    }

    [Play("A goal that gets done behind the window about the first fire is paid before the fire")]
    public static void GoalDoneBehindWindow(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeFire);
        new Beginner(player).PlayUntil(player.Sees<DumpsterFireFtuePromptDialog>, "the window about the fire");
        player.LetPass(TimeSpan.FromHours(12));
        var (season, claimed) = (player.Season, player.Season.seasonSavedData.GetNumberOfCompletedGoals());
        FindGoal<CurrencyRewardData>(player);

        player.Tap("next");
        player.Tap("next");
        player.Tap("ConfirmButton");
        player.WaitUntil(() => season.seasonSavedData.GetNumberOfCompletedGoals() > claimed, "claim");
        player.Wait(0.5f);
        player.Shot("paid");
        player.See<DumpsterFireRewardView>();
    }

    [Play("The fire first pays the goals that are done and not collected")]
    public static void GoalsBeforeFire(Player player)
    {
        player.Start(ThirdSeasonsLastGoals);
        player.Wait(1);
        player.ClaimGoal(FindGoal<CurrencyRewardData>(player));
        player.SeeCardsThrough();
        FindGoal<VantorGachaRewardData>(player);
        var season = player.Season;
        player.Services.screenController.OnDumpsterFireStarted += () =>
            Assert.DoesNotContain(season.goals, goal => goal is { canClaim: true });

        LightFireAndOpenCrate(player);
    }

    [Play(
        "A goal that is claimed after the fire was lit, while another reward still flies, is paid, and has its crate and scene"
    )]
    public static void GoalClaimedAfterLighting(Player player)
    {
        foreach (var isCrate in new[] { false, true })
        {
            player.Start(ThirdSeasonsLastGoals);
            player.Wait(1);
            var slot = isCrate ? FindGoal<VantorGachaRewardData>(player) : FindGoal<CurrencyRewardData>(player);
            ClaimOther(player, slot);
            var scene = AddSceneAfterClaim(player, slot);

            player.Tap("ascendButton");
            player.WaitUntil(() => player.CanTap("ConfirmButton"), "prompt");
            player.Services.presentationManager.PresentPayout([new(CurrencyIds.Eggs, 1)], player.See<GoalBarView>().Transform);
            player.Tap("ConfirmButton");
            player.Wait(0.5f);
            player.ClaimGoal(slot);
            if (isCrate)
                player.OpenCrate();
            player.SeeCardsThrough();
            player.SeeStoryThrough();
            player.See<DumpsterFireRewardView>();
            Assert.True(player.HasSeen(scene));
        }
    }

    [Play(
        "A crate that the server doesn't fill isn't burnt by a fire that was lit before its claim. The player can light it again"
    )]
    public static void FireWithoutCrate(Player player)
    {
        player.Start(ThirdSeasonsLastGoals);
        player.ExpectError("Bad DiceBag");
        player.Server.Silence("getDiceBag");
        player.CloseAndRestart(); // the bags are gone with the program
        player.Wait(1);
        player.ClaimGoal(FindGoal<CurrencyRewardData>(player));
        player.Tap("ascendButton");
        player.Tap("ConfirmButton");
        player.Wait(0.4f);
        player.TapOver(player.GoalTile(FindGoal<VantorGachaRewardData>(player))!.Object);
        player.Patience = 45;
        player.See("The Crate Is Stuck");
        player.Escape();
        player.SeeCardsThrough();
        player.Wait(2);
        FindGoal<VantorGachaRewardData>(player);

        player.Server.Recover();
        LightFireAndOpenCrate(player);
    }

    [Play(
        "A player who lights the fire as soon as it can be lit still sees the last claim's scene and then the season's last one"
    )]
    public static void ScenesBeforeFire(Player player)
    {
        player.ReadsStory = true;
        foreach (
            var (save, lastScenes, hasScene) in new[]
            {
                (FirstSeasonsLastGoals, new[] { "Episode1Seq005", "Episode1Seq106" }, false), // the latter is about the first fire
                (ThirdSeasonsLastGoals, ["Episode3Seq005"], false),
                (ThirdSeasonsLastGoals, ["Episode3Seq005"], true),
            }
        )
        {
            player.Start(save);
            player.Wait(1);
            var slot = FindGoal<CurrencyRewardData>(player);
            string[] expected = hasScene ? [AddSceneAfterClaim(player, slot), .. lastScenes] : lastScenes;
            player.ClaimGoal(slot);

            var seen = new List<string>();
            for (var turns = 0; !player.Sees<DumpsterFireRewardView>(); turns++)
            {
                Assert.True(turns < 400, "The fire doesn't come.");
                if (player.Scene() is { } scene && !seen.Contains(scene.data.id))
                    seen.Add(scene.data.id);
                if (player.Sees<GachaScreenView>())
                    player.OpenCrate(); // of another goal that is done
                if (
                    !player.FollowStory()
                    && !player.TapFirstOf("ConfirmButton", "ascendButton")
                    && player.Sees<CardUnlockDialog>()
                )
                    player.Escape();
                player.Wait(0.05f);
            }

            Assert.Equal(expected, seen);
        }
    }

    private static void LightFireAndOpenCrate(Player player)
    {
        player.Tap("ascendButton");
        player.Tap("ConfirmButton");
        player.OpenCrate();
        player.SeeCardsThrough();
        player.See<DumpsterFireRewardView>();
    }

    /// <returns>The slot of a finished goal with such a reward.</returns>
    private static int FindGoal<TReward>(Player player)
        where TReward : IRewardData
    {
        var (goals, records) = (player.Season.goals, player.Services.dataManager);
        var slot = Array.FindIndex(goals, goal =>
            goal is { canClaim: true } && records.GetData<IRewardData>(goal.goalData.rewardId) is TReward
        );
        Assert.True(slot >= 0, "There is no such goal.");
        return slot;
    }

    private static void ClaimOther(Player player, int slot)
    {
        player.ClaimGoal(
            Array.FindIndex(player.Season.goals, goal => goal is { canClaim: true } && goal != player.Season.goals[slot])
        );
        player.Wait(0.1f);
        player.SeeCardsThrough();
        player.Wait(1);
    }

    private static string AddSceneAfterClaim(Player player, int slot, params string[] actions)
    {
        var goal = player.Season.goals[slot]!.goalSequenceSavedData;
        var claim = new GoalClaimedPlotpointSequenceData { slotIndex = slot, goalIndex = goal.goalIndex };
        var id = player.AddToSeason(claim, actions);
        player.Wait(1);
        return id;
    }

    /// <summary>One claim is missing to the fire, and the other goals are done as well.</summary>
    private static void PlayUntilLastGoals(LongGame game)
    {
        var season = game.Session.Episode!;
        var player = new SensiblePlayer(game.Session) { Leaves = goal => LacksOneGoal() || IsLastOfSlot(goal) };
        for (var hours = 0; !LacksOneGoal() || season.goals.Count(goal => goal is { canClaim: true }) < 2; hours++)
        {
            Assert.True(hours < 200, "The last goals don't get done.");
            game.Pass(TimeSpan.FromHours(1));
            player.Act(isLeaving: true);
        }

        bool LacksOneGoal() => season.seasonSavedData.GetNumberOfCompletedGoals() == season.seasonData.numberOfGoalsRequired - 1;

        bool IsLastOfSlot(IGoal goal) => season.seasonData.goalDataSequences.Any(slot => slot.goalIds[^1] == goal.goalData.id);
    }
}
