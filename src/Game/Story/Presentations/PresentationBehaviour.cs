namespace Vantor;

/// <summary>How a presentation treats running ones of certain types. The queue asks in this order.</summary>
public enum PresentationBehaviour
{
    /// <summary>Starts beside them.</summary>
    Parallel = 0,

    /// <summary>Waits until they are over.</summary>
    QueuesBehind = 1,

    /// <summary>Cancels them and starts.</summary>
    Interrupts = 2,

    /// <summary>Waits as long as nothing but them is queued.</summary>
    PlaysAfter = 3,
}
