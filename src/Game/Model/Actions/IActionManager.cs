namespace Vantor;

/// <summary>Runs actions; the running game's own also reports them to the game server.</summary>
public interface IActionManager
{
    void Load(IUserData userData, Action<IActionManager>? callback);

    void Cleanup();

    /// <summary>Runs the action before it returns.</summary>
    void QueueAction(IAction action);
}
