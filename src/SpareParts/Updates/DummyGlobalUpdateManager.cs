/*
 * Accepts registrations and removals and drops them, so code that needs an update manager can be
 * given one that doesn't drive anything.
 */
namespace Tessaro.Core;

/// <summary>Never calls anybody.</summary>
public sealed class DummyGlobalUpdateManager : IGlobalUpdateManager
{
    public void AddToUpdate(IUpdateable update) { }

    public void RemoveFromUpdate(IUpdateable update) { }

    public void AddToFixedUpdate(IFixedUpdateable fixedUpdate) { }

    public void RemoveFromFixedUpdate(IFixedUpdateable fixedUpdate) { }

    public void AddToLateUpdate(ILateUpdateable lateUpdate) { }

    public void RemoveFromLateUpdate(ILateUpdateable lateUpdate) { }
}
