namespace Vantor;

/// <summary>Shows one of the things that a message brings.</summary>
public abstract class MessageQueueItemSection : GenericDialogSectionBase
{
    public abstract void Init(MessageQueueItem item, ScreenServices services);
}
