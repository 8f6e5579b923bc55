namespace Vantor;

/// <summary>Why the player gets a message. Servers write the names in any case.</summary>
public enum MessageQueueType
{
    /// <summary>A gift.</summary>
    credit = 0,

    /// <summary>An announcement to everybody; pays nothing.</summary>
    global = 1,

    /// <summary>Something bought outside the game.</summary>
    purchase = 2,
}
