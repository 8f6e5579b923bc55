namespace Vantor;

/// <summary>Runs the timed events.</summary>
public interface IEventManager
{
    /// <summary>Whether an event's title screen is shown. Nothing is presented to the player meanwhile.</summary>
    bool IsEventTitleScreenActive { get; }
}
