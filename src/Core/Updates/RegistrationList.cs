using Tessaro.Engine;

namespace Tessaro.Core;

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
