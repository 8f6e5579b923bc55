namespace Vantor;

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
