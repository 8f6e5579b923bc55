using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// Calls the objects by index, as many as there were at the start of the frame. A new one waits for the next frame. One that
/// removes itself during its own call makes the one behind it miss this frame.
/// </summary>
public sealed class GlobalUpdateManagerList : Component, IGlobalUpdateManager
{
    private readonly List<IUpdateable> objectsToUpdate = [];
    private readonly List<IFixedUpdateable> objectsToFixedUpdate = [];
    private readonly List<ILateUpdateable> objectsToLateUpdate = [];

    public void AddToUpdate(IUpdateable update) => Add(objectsToUpdate, update);

    public void RemoveFromUpdate(IUpdateable update) => objectsToUpdate.Remove(update);

    public void AddToFixedUpdate(IFixedUpdateable fixedUpdate) => Add(objectsToFixedUpdate, fixedUpdate);

    public void RemoveFromFixedUpdate(IFixedUpdateable fixedUpdate) => objectsToFixedUpdate.Remove(fixedUpdate);

    public void AddToLateUpdate(ILateUpdateable lateUpdate) => Add(objectsToLateUpdate, lateUpdate);

    public void RemoveFromLateUpdate(ILateUpdateable lateUpdate) => objectsToLateUpdate.Remove(lateUpdate);

    protected override void OnUpdate() => Walk(objectsToUpdate, member => member.DoUpdate(Clock.Delta, Clock.UnscaledDelta));

    protected override void OnLateUpdate() =>
        Walk(objectsToLateUpdate, member => member.DoLateUpdate(Clock.Delta, Clock.UnscaledDelta));

    protected override void OnFixedUpdate() => Walk(objectsToFixedUpdate, member => member.DoFixedUpdate(Clock.FixedDelta));

    private static void Add<T>(List<T> members, T member)
    {
        if (!members.Contains(member))
            members.Add(member);
    }

    private static void Walk<T>(List<T> members, Action<T> call)
    {
        var count = members.Count;
        for (var i = 0; i < count && i < members.Count; i++)
            call(members[i]);
    }
}
