namespace Vantor;

/// <summary>Runs actions, and nothing else.</summary>
public class DummyActionManager : IActionManager
{
    public virtual void Load(IUserData userData, Action<IActionManager>? callback) => callback?.Invoke(this);

    public virtual void Cleanup() { }

    public virtual void QueueAction(IAction action) => action.Do();
}
