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

/// <summary>Wants a call in each frame.</summary>
public interface IUpdateable
{
    /// <param name="deltaTime">Seconds of game time since the last frame.</param>
    /// <param name="unscaledDeltaTime">Seconds of real time since the last frame.</param>
    void DoUpdate(float deltaTime, float unscaledDeltaTime);
}

/// <summary>Wants a call in each frame, after all updates.</summary>
public interface ILateUpdateable
{
    void DoLateUpdate(float deltaTime, float unscaledDeltaTime);
}

/// <summary>Wants a call for each fixed step of game time.</summary>
public interface IFixedUpdateable
{
    void DoFixedUpdate(float fixedDeltaTime);
}

/// <summary>
/// Objects in the order in which they registered, each once. They may be added and removed while all are called: a new one is
/// still called, and one that is removed before its turn isn't. One that removes itself during its own call ends the round; the
/// others behind it wait for the next frame.
/// </summary>
internal sealed class RegistrationList<T>
    where T : class
{
    private readonly LinkedList<T> members = [];
    private readonly Dictionary<T, LinkedListNode<T>> places = new(ReferenceEqualityComparer.Instance);

    public IEnumerable<T> Members => members;

    public void Add(T member)
    {
        if (!places.ContainsKey(member))
            places[member] = members.AddLast(member);
    }

    public void Remove(T member)
    {
        if (places.Remove(member, out var place))
            members.Remove(place);
    }

    public void Walk(Action<T, float, float> call, float first, float second = 0)
    {
        for (var place = members.First; place is not null; place = place.Next) // read after the call, on purpose
        {
            try
            {
                call(place.Value, first, second);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, place.Value);
            }
        }
    }
}
