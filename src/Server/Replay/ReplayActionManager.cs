namespace Vantor.Server;

/// <summary>
/// Drops what the repeated game would do by itself: the player's game did it too, and told of it. Only a new goal starts at
/// once, for the next actions may already count for it.
/// </summary>
internal sealed class ReplayActionManager : ActionManager
{
    public override void QueueAction(IAction action)
    {
        if (action is CreateGoalAction)
            action.Do();
    }
}
