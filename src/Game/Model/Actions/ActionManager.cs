using System.Text.Json;

namespace Vantor;

/// <summary>Runs actions; the running game's own also reports them to the game server.</summary>
public interface IActionManager
{
    void Load(IUserData userData, Action<IActionManager>? callback);

    void Cleanup();

    /// <summary>Runs the action before it returns.</summary>
    void QueueAction(IAction action);
}

/// <summary>Runs actions and tells the player's record that it changed.</summary>
public class ActionManager : IActionManager
{
    protected IUserData? _userData;

    public virtual void Load(IUserData userData, Action<IActionManager>? callback)
    {
        _userData = userData;
        callback?.Invoke(this);
    }

    public virtual void Cleanup() => _userData = null;

    public virtual void QueueAction(IAction action)
    {
        action.Do();
        _userData?.SetDirty();
    }
}

/// <summary>
/// One step of play, taken by the player or on the player's behalf. Its public fields, in their order, are
/// what the game server gets to see.
/// </summary>
public interface IAction
{
    /// <summary>Applies the step to the model at once.</summary>
    void Do();
}

/// <summary>Runs actions, and nothing else.</summary>
public class DummyActionManager : IActionManager
{
    public virtual void Load(IUserData userData, Action<IActionManager>? callback) => callback?.Invoke(this);

    public virtual void Cleanup() { }

    public virtual void QueueAction(IAction action) => action.Do();
}

/// <summary>An action that may want to know what the game server makes of it.</summary>
public interface IBackendAction : IAction
{
    /// <summary>The queue sends itself at once and hands over the server's answer.</summary>
    bool requiresResponse { get; }

    void HandleRemoteResponse(JsonElement response);
}

/// <summary>An action that the queue may fold into an earlier one of its kind.</summary>
public interface IIncrementableAction : IAction
{
    /// <summary>Called on the queued action: adds the other one to it, or returns false and changes nothing.</summary>
    bool ConsolidateActions(IAction otherAction);

    bool IsActionOfType(IAction otherAction);
}
