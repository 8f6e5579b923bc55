namespace Vantor;

/// <summary>
/// Shows the server's messages, each once, and claims what they bring when the player has closed them. Until the game can
/// show something they wait.
/// </summary>
public sealed class MessageQueueManager
{
    private readonly List<MessageQueuePayload> queue = [];
    private readonly List<MessageQueuePayload> presented = [];

    /// <summary>
    /// The server repeats a message until it has seen the claim, and a reply from before that may arrive much later. So they are
    /// remembered until the game starts again. No message ever gets the id of another.
    /// </summary>
    private readonly HashSet<int> presentedIds = [];

    private BackendManager? backendManager;
    private IActionManager actionManager = null!;
    private ITimerService timerService = null!;
    private ICurrencyManager currencyManager = null!;
    private IMessageQueueDisplay display = new NoScreens();
    private bool canProcessQueue;

    /// <summary>Raised once. After that all listeners are removed.</summary>
    public event Action? onMessageQueueEmptied;

    public void Load(
        BackendManager backendManager,
        IActionManager actionManager,
        ITimerService timerService,
        ICurrencyManager currencyManager,
        Action<MessageQueueManager>? callback
    )
    {
        this.backendManager = backendManager;
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.currencyManager = currencyManager;
        backendManager.onMessageQueueItemsReceived += HandleMessageQueueItems;
        callback?.Invoke(this);
    }

    public void SetupDisplay(IMessageQueueDisplay display) => this.display = display;

    public void Cleanup()
    {
        if (backendManager is not null)
            backendManager.onMessageQueueItemsReceived -= HandleMessageQueueItems;

        canProcessQueue = false;
        onMessageQueueEmptied = null;
        queue.Clear();
        presented.Clear();
        presentedIds.Clear();
    }

    /// <summary>From now on messages show when they come; those that have come first.</summary>
    public void StartProcessing()
    {
        canProcessQueue = true;
        if (queue.Count > 0)
            ProcessQueue();
    }

    public void StopProcessing() => canProcessQueue = false;

    /// <summary>Shows the waiting messages. When all of them are closed, new ones are shown as they come.</summary>
    public void ForceProcessQueue()
    {
        onMessageQueueEmptied += StartProcessing;
        ProcessQueue();
    }

    private void HandleMessageQueueItems(List<MessageQueuePayload> messages)
    {
        foreach (var message in messages)
            if (!presentedIds.Contains(message.id) && queue.All(waiting => waiting.id != message.id))
                queue.Add(message);

        if (canProcessQueue)
            ProcessQueue();
    }

    private void ProcessQueue()
    {
        MessageQueuePayload[] messages = [.. queue.Where(display.CanShowMessage)];
        queue.Clear(); // the server sends the others again
        presented.AddRange(messages);
        presentedIds.UnionWith(messages.Select(static message => message.id));
        foreach (var message in messages)
            display.ShowMessage(message, () => HandlePresentationComplete(message));

        if (messages.Length == 0 && presented.Count == 0)
            TellEmptied();
    }

    private void HandlePresentationComplete(MessageQueuePayload message)
    {
        if (!presented.Remove(message))
            return; // the game has started again meanwhile

        actionManager.QueueAction(new ClaimMessageQueueAction(message, currencyManager, timerService, skipRewards: false));
        if (presented.Count == 0)
            TellEmptied();
    }

    private void TellEmptied()
    {
        var listeners = onMessageQueueEmptied;
        onMessageQueueEmptied = null;
        listeners?.Invoke();
    }
}

/// <summary>What the inbox needs of the screens.</summary>
public interface IMessageQueueDisplay
{
    /// <summary>False for a message that has to wait for another content. The server goes on sending it.</summary>
    bool CanShowMessage(MessageQueuePayload message) => true;

    /// <summary>In its turn, with what it brings.</summary>
    void ShowMessage(MessageQueuePayload message, Action onClosed);
}
