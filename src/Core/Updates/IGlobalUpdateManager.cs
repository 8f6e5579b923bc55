namespace Tessaro.Core;

/// <summary>Calls registered objects frame by frame. Who registers removes himself again when he is done.</summary>
public interface IGlobalUpdateManager
{
    void AddToUpdate(IUpdateable update);

    void RemoveFromUpdate(IUpdateable update);

    void AddToFixedUpdate(IFixedUpdateable fixedUpdate);

    void RemoveFromFixedUpdate(IFixedUpdateable fixedUpdate);

    void AddToLateUpdate(ILateUpdateable lateUpdate);

    void RemoveFromLateUpdate(ILateUpdateable lateUpdate);
}
