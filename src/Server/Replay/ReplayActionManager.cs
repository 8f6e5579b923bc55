namespace Vantor.Server;

/// <summary>
/// Drops the actions that the model queues by itself: the player's game queued them too, so they are in the batch. A new goal
/// is held back until the batch says that it started, because the game may show a crate first.
/// </summary>
internal sealed class ReplayActionManager : ActionManager
{
    private readonly Dictionary<int, CreateGoalAction> waitingGoals = [];

    public override void QueueAction(IAction action)
    {
        if (action is BeginSeasonAction)
            action.Do();
        else if (action is CreateGoalAction goal)
            waitingGoals[goal.slotIndex] = goal;
    }

    /// <summary>Does nothing when the slot's goal is running already.</summary>
    public void StartGoal(int slot)
    {
        if (waitingGoals.Remove(slot, out var goal))
            goal.Do();
    }
}
