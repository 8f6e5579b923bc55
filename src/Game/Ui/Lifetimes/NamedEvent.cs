/*
 * Turns an event's name into a pair of add and remove actions, by reflection. Of caches what Find
 * returns, and Find either wraps a real event's accessors or has InProperty build the same pair
 * for a delegate property.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor;

/// <summary>An event found by its name. The model keeps some of its events in delegate properties; those count, too.</summary>
internal sealed record NamedEvent(string Name, Type HandlerType, Action<object?, Delegate> Add, Action<object?, Delegate> Remove)
{
    private static readonly ConcurrentDictionary<(Type Owner, string Name), NamedEvent> Known = new();

    /// <exception cref="ArgumentException">There is no such event.</exception>
    public static NamedEvent Of(Type owner, string name) =>
        Known.GetOrAdd((owner, name), static key => Find(key.Owner, key.Name));

    /// <summary>
    /// The owner's own member comes before those of its interfaces, which are searched too because
    /// a class doesn't list what it implements explicitly. Just the first match is examined.
    /// </summary>
    private static NamedEvent Find(Type owner, string name) =>
        owner.GetInterfaces().Prepend(owner).SelectMany(type => type.GetMember(name)).FirstOrDefault() switch
        {
            EventInfo found => new(name, found.EventHandlerType!, found.AddEventHandler, found.RemoveEventHandler),
            PropertyInfo found when found.PropertyType.IsAssignableTo(typeof(Delegate)) => InProperty(found),
            _ => throw new ArgumentException($"{owner.Name} has no public event {name}."),
        };

    /// <summary>
    /// Delegates are immutable, so each change reads the property, combines or removes, and writes
    /// the result back. Removing the last handler writes null.
    /// </summary>
    private static NamedEvent InProperty(PropertyInfo property) =>
        new(
            property.Name,
            property.PropertyType,
            (target, handler) => property.SetValue(target, Delegate.Combine((Delegate?)property.GetValue(target), handler)),
            (target, handler) => property.SetValue(target, Delegate.Remove((Delegate?)property.GetValue(target), handler))
        );
}
