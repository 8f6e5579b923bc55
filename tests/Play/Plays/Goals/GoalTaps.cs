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
}
