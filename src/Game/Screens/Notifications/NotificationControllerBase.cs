namespace Vantor;

/// <summary>Decides which bubbles of one feature stand in a stack.</summary>
public abstract class NotificationControllerBase
{
    /// <summary>True for the bubbles of events, which stand above all others.</summary>
    public virtual bool standsFirst => false;

    protected Lifetime lifetime { get; } = new();

    protected NotificationStackView stackView { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    public virtual void Init(NotificationStackView stackView, ScreenServices services) =>
        (this.stackView, this.services) = (stackView, services);

    public virtual void Cleanup() => lifetime.End();

    /// <summary>Puts a bubble into the stack. The caller initialises it.</summary>
    /// <param name="until">When it is removed.</param>
    protected TView AddBubble<TView>(Lifetime until)
        where TView : HomeNotificationViewBase
    {
        var bubble = until.AddView<TView>(services, stackView.bubbles);
        until.Layer(services.layerManager, bubble, stackView.notificationsLayer, stackView.notificationsLayer);
        return bubble;
    }
}
