/*
 * Names the three lists of the update manager as flags, and lets one object stand in any of them.
 * A member implements Tick alone, the interface leads the manager's three calls to it, and the
 * extension methods pick the list to join.
 */
namespace Vantor.Bench;

[Flags]
internal enum UpdateLists
{
    Update = 1,
    LateUpdate = 2,
    FixedUpdate = 4,
}

/// <summary>Can stand in any list of the update manager.</summary>
internal interface IUpdatedInEveryWay : IUpdateable, ILateUpdateable, IFixedUpdateable
{
    void Tick();

    /// <summary>
    /// Explicit, so it can be called only through the interface; the times passed in are dropped.
    /// </summary>
    void Tessaro.Core.IUpdateable.DoUpdate(float deltaTime, float unscaledDeltaTime) => Tick();

    void Tessaro.Core.ILateUpdateable.DoLateUpdate(float deltaTime, float unscaledDeltaTime) => Tick();

    void Tessaro.Core.IFixedUpdateable.DoFixedUpdate(float fixedDeltaTime) => Tick();
}

internal static class UpdateListExtensions
{
    public static void Add(this IGlobalUpdateManager manager, UpdateLists list, IUpdatedInEveryWay member)
    {
        // Compares the whole value, so Update | FixedUpdate, which is 5, goes to the fixed list
        // alone.
        if (list is UpdateLists.Update)
            manager.AddToUpdate(member);
        else if (list is UpdateLists.LateUpdate)
            manager.AddToLateUpdate(member);
        else
            manager.AddToFixedUpdate(member);
    }

    public static void RemoveEverywhere(this IGlobalUpdateManager manager, IUpdatedInEveryWay member)
    {
        manager.RemoveFromUpdate(member);
        manager.RemoveFromLateUpdate(member);
        manager.RemoveFromFixedUpdate(member);
    }
}
