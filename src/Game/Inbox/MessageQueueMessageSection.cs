using Tessaro.Engine;

namespace Vantor;

/// <summary>A message's text as a section of its own, as high as the text needs.</summary>
public sealed class MessageQueueMessageSection : GenericDialogSectionBase
{
    [Authored]
    private Label messageText = null!;

    [Authored]
    private float bottomPadding = 20;

    public void Init(MessageQueuePayload payload)
    {
        messageText.Text = payload.message;
        messageText.Transform.Size = messageText.Transform.Size with { Y = messageText.PreferredHeight };
        height = messageText.PreferredHeight + bottomPadding;
    }
}

[Authored]
public sealed class MessageQueueMessageSectionData : ViewDataTemplate;
