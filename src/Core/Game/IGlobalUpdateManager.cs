namespace Vantor;

/// <summary>
/// Calls the game's objects frame by frame. It outlives a restart of the game, so every object must remove itself again.
/// </summary>
public interface IGlobalUpdateManager
{
    void AddToUpdate(IUpdateable update);

    void RemoveFromUpdate(IUpdateable update);

    void AddToFixedUpdate(IFixedUpdateable fixedUpdate);

    void RemoveFromFixedUpdate(IFixedUpdateable fixedUpdate);

    void AddToLateUpdate(ILateUpdateable lateUpdate);

    void RemoveFromLateUpdate(ILateUpdateable lateUpdate);
}
