namespace Vantor;

/// <inheritdoc cref="IEventManager"/>
public sealed class EventManager : IEventManager
{
    public bool IsEventTitleScreenActive { get; set; }
}
