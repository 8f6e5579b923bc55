namespace Vantor;

/// <summary>A crate, by its reward's id.</summary>
public sealed record MessageQueueGachaItem(string gachaId) : MessageQueueItem(MessageQueueItemType.Gacha);
