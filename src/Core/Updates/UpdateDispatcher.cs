using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// Drives everything that works frame by frame: one callback of the engine for each of the three lists, instead of one
/// for each object.
/// </summary>
public abstract class UpdateDispatcher<TUpdate, TLate, TFixed> : Component
    where TUpdate : class, IUpdateable
    where TLate : class, ILateUpdateable
    where TFixed : class, IFixedUpdateable
{
    private readonly RegistrationList<TUpdate> objectsToUpdate = new();
    private readonly RegistrationList<TLate> objectsToUpdateLate = new();
    private readonly RegistrationList<TFixed> objectsToFixedUpdate = new();

    /// <summary>The members of all three lists, for tests that look for destroyed ones.</summary>
    public IEnumerable<object> Members =>
        [.. objectsToUpdate.Members, .. objectsToUpdateLate.Members, .. objectsToFixedUpdate.Members];

    public void AddToUpdate(TUpdate update) => objectsToUpdate.Add(update);

    public void RemoveFromUpdate(TUpdate update) => objectsToUpdate.Remove(update);

    public void AddToLateUpdate(TLate lateUpdate) => objectsToUpdateLate.Add(lateUpdate);

    public void RemoveFromLateUpdate(TLate lateUpdate) => objectsToUpdateLate.Remove(lateUpdate);

    public void AddToFixedUpdate(TFixed fixedUpdate) => objectsToFixedUpdate.Add(fixedUpdate);

    public void RemoveFromFixedUpdate(TFixed fixedUpdate) => objectsToFixedUpdate.Remove(fixedUpdate);

    protected override void OnUpdate() =>
        objectsToUpdate.Walk(
            static (member, delta, unscaled) => member.DoUpdate(delta, unscaled),
            Clock.Delta,
            Clock.UnscaledDelta
        );

    protected override void OnLateUpdate() =>
        objectsToUpdateLate.Walk(
            static (member, delta, unscaled) => member.DoLateUpdate(delta, unscaled),
            Clock.Delta,
            Clock.UnscaledDelta
        );

    protected override void OnFixedUpdate() =>
        objectsToFixedUpdate.Walk(static (member, delta, _) => member.DoFixedUpdate(delta), Clock.FixedDelta);
}
