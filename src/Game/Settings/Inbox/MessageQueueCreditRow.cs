using Tessaro.Engine;

namespace Vantor;

/// <summary>A row in the list of gifts.</summary>
public abstract class MessageQueueCreditRow : MessageQueueItemSection, IHideable
{
    [Authored]
    private Animator entry = null!;

    public bool isHidden => !Object.IsActive;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;

    public void PopIn(float delay)
    {
        entry.Object.IsActiveSelf = false;
        lifetime.After(delay, () =>
        {
            entry.Object.IsActiveSelf = true;
            if (!isHidden)
                entry.Play("PopIn");
        });
    }
}
