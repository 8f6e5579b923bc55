namespace Vantor;

[Flags]
public enum ActionProcessingState
{
    None = 0,

    /// <summary>Actions are run and queued; else they are dropped.</summary>
    AcceptNew = 1,

    /// <summary>Batches may be sent.</summary>
    ProcessQueue = 2,
}
