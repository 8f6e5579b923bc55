namespace Vantor;

/// <summary>Something that a message brings.</summary>
public abstract record MessageQueueItem(MessageQueueItemType type);
