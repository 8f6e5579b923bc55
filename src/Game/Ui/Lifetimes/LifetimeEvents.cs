using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor;

/// <summary>Subscribes to events for the length of a lifetime. C# can't pass an event as a value, so it is named.</summary>
public static class LifetimeEvents
{
    private static readonly ConcurrentDictionary<Type, MethodInfo> ArgumentDroppers = new();

    /// <summary><c>lifetime.Follow(scheme, nameof(scheme.onCollect), Refresh)</c></summary>
    /// <param name="source">The event's owner; for a static event, its type.</param>
    /// <param name="handler">Takes the event's arguments, or none.</param>
    /// <exception cref="ArgumentException">There is no such event, or the handler doesn't fit it.</exception>
    public static void Follow(this Lifetime lifetime, object source, string eventName, Delegate handler)
    {
        var (owner, target) = source is Type type ? (type, null) : (source.GetType(), source);
        var followed = NamedEvent.Of(owner, eventName);
        var subscriber = Fit(handler, followed);
        followed.Add(target, subscriber);
        lifetime.OnEnd(() => followed.Remove(target, subscriber));
    }

    private static Delegate Fit(Delegate handler, NamedEvent followed)
    {
        var wanted = followed.HandlerType;
        if (handler.GetType() == wanted)
            return handler;

        var call = handler is Action ? ArgumentDroppers.GetOrAdd(wanted, MakeDropper) : InvokeOf(handler.GetType());
        return Delegate.CreateDelegate(wanted, handler, call, throwOnBindFailure: false)
            ?? throw new ArgumentException($"{handler.Method.Name} must take the arguments of {followed.Name}, or none.");
    }

    private static MethodInfo InvokeOf(Type delegateType) => delegateType.GetMethod(nameof(Action.Invoke))!;

    private static MethodInfo MakeDropper(Type eventType)
    {
        var arguments = InvokeOf(eventType).GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        if (arguments.Length == 0)
            return InvokeOf(typeof(Action));

        return typeof(LifetimeEvents)
            .GetMethods(BindingFlags.Static | BindingFlags.NonPublic)
            .Single(method => method.Name == nameof(Drop) && method.GetGenericArguments().Length == arguments.Length)
            .MakeGenericMethod(arguments);
    }

    private static void Drop<T1>(Action handler, T1 first) => handler();

    private static void Drop<T1, T2>(Action handler, T1 first, T2 second) => handler();

    private static void Drop<T1, T2, T3>(Action handler, T1 first, T2 second, T3 third) => handler();

    private static void Drop<T1, T2, T3, T4>(Action handler, T1 first, T2 second, T3 third, T4 fourth) => handler();

    private static void Drop<T1, T2, T3, T4, T5>(Action handler, T1 first, T2 second, T3 third, T4 fourth, T5 fifth) => handler();
}

/// <summary>An event found by its name. The model keeps some of its events in delegate properties; those count, too.</summary>
internal sealed record NamedEvent(string Name, Type HandlerType, Action<object?, Delegate> Add, Action<object?, Delegate> Remove)
{
    private static readonly ConcurrentDictionary<(Type Owner, string Name), NamedEvent> Known = new();

    /// <exception cref="ArgumentException">There is no such event.</exception>
    public static NamedEvent Of(Type owner, string name) =>
        Known.GetOrAdd((owner, name), static key => Find(key.Owner, key.Name));

    private static NamedEvent Find(Type owner, string name) =>
        owner.GetInterfaces().Prepend(owner).SelectMany(type => type.GetMember(name)).FirstOrDefault() switch
        {
            EventInfo found => new(name, found.EventHandlerType!, found.AddEventHandler, found.RemoveEventHandler),
            PropertyInfo found when found.PropertyType.IsAssignableTo(typeof(Delegate)) => InProperty(found),
            _ => throw new ArgumentException($"{owner.Name} has no public event {name}."),
        };

    private static NamedEvent InProperty(PropertyInfo property) =>
        new(
            property.Name,
            property.PropertyType,
            (target, handler) => property.SetValue(target, Delegate.Combine((Delegate?)property.GetValue(target), handler)),
            (target, handler) => property.SetValue(target, Delegate.Remove((Delegate?)property.GetValue(target), handler))
        );
}
