namespace Vantor;

/// <summary>The start-up step that collects the messages waiting for the player.</summary>
public sealed partial class Loader
{
    /// <summary>Also runs without screens, where every message is claimed at once.</summary>
    private void LoadInbox(Action next)
    {
        var inbox = Resolve<MessageQueueManager>();
        lifetime.OnEnd(inbox.Cleanup);
        inbox.Load(Backend, Services.actionManager, Services.timerService, Services.currencyManager, null);
        if (HasScreens)
            inbox.SetupDisplay(new MessageQueueDisplay(Screens, lifetime));
        next();
    }
}
