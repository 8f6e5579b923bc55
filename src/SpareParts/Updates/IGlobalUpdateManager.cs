namespace Tessaro.Core;

/// <summary>Calls registered objects frame by frame. Each must remove itself when it is done.</summary>
public interface IGlobalUpdateManager
{
    void AddToUpdate(IUpdateable update);

    void RemoveFromUpdate(IUpdateable update);

    void AddToFixedUpdate(IFixedUpdateable fixedUpdate);

    void RemoveFromFixedUpdate(IFixedUpdateable fixedUpdate);

    void AddToLateUpdate(ILateUpdateable lateUpdate);

    void RemoveFromLateUpdate(ILateUpdateable lateUpdate);
}

/// <summary>The dispatcher for objects that know only the framework.</summary>
public sealed class GlobalUpdateManagerLinkedList
    : UpdateDispatcher<IUpdateable, ILateUpdateable, IFixedUpdateable>,
        IGlobalUpdateManager;
