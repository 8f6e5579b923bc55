namespace Vantor.Play;

/// <summary>The goal bar, for plays.</summary>
public static class GoalTaps
{
    /// <summary>Returns null for a slot that has no goal left.</summary>
    public static GoalView? GoalTile(this Player player, int slot) => player.See<GoalBarView>().GetGoalViewAtSlot(slot);

    /// <summary>Waits until the slot's goal is done, clicks it, and waits until the season has counted it.</summary>
    public static void ClaimGoal(this Player player, int slot)
    {
        var (tile, saved) = (player.GoalTile(slot)!, player.Season.seasonSavedData);
        var before = saved.GetNumberOfCompletedGoals();
        player.WaitUntil(() => tile.isReadyToClaim, $"finished goal in slot {slot}");
        player.TapOver(tile.Object.GetBelow<TzoButton>().First().Object);
        player.WaitUntil(() => saved.GetNumberOfCompletedGoals() > before, $"claim of the goal in slot {slot}");
    }

    /// <summary>Plays on until a goal that pays a crate waits to be claimed, and returns its slot.</summary>
    public static int AdvanceToCrate(this Player player) => player.AdvanceToReward(reward => reward is VantorGachaRewardData);

    /// <summary>Plays on until a goal with such a reward waits to be claimed, and returns its slot.</summary>
    /// <param name="withAnother">Another goal, without a crate, waits beside it.</param>
    public static int AdvanceToReward(this Player player, Func<IRewardData, bool> isWanted, bool withAnother = false) =>
        player.AdvanceToGoal(goal => isWanted(player.RewardOf(goal)), withAnother);

    /// <inheritdoc cref="AdvanceToReward"/>
    public static int AdvanceToGoal(this Player player, Func<IGoal, bool> isWanted, bool withAnother = false)
    {
        bool IsWanted(IGoal? goal) => goal is { canClaim: true } && isWanted(goal);
        IGoal? Wanted() => Array.Find(player.Season.goals, IsWanted);
        bool IsOther(IGoal? goal) => withAnother && Wanted() is { } wanted && goal != wanted && player.IsDoneWithoutCrate(goal);
        var sensible = new SensiblePlayer(player.Game) { Leaves = goal => IsWanted(goal) || IsOther(goal) };
        for (var hours = 0; Wanted() is null || (withAnother && !player.Season.goals.Any(IsOther)); hours++)
        {
            Assert.True(hours < 100, "No such goal gets done.");
            player.Stage.Step(3600);
            sensible.Act(isLeaving: true);
        }

        player.CloseAndRestart(); // skips the celebrations of all that
        player.Wait(1);
        return Array.FindIndex(player.Season.goals, IsWanted);
    }

    public static bool IsDoneWithoutCrate(this Player player, IGoal? goal) =>
        goal is { canClaim: true } && player.RewardOf(goal) is not VantorGachaRewardData;

    private static IRewardData RewardOf(this Player player, IGoal goal) =>
        player.Services.dataManager.GetData<IRewardData>(goal.goalData.rewardId);
}
