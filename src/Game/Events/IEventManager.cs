namespace Vantor;

/// <summary>Runs the timed events.</summary>
public interface IEventManager
{
    /// <summary>An event greets the player, who shall not be disturbed.</summary>
    bool IsEventTitleScreenActive { get; }
}
