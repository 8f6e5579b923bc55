using Tessaro.Engine;

namespace Vantor;

/// <summary>Opens a crate on screen.</summary>
public delegate void OnAnimateGachaCollect(
    string rewardId,
    RewardResult[] results,
    RewardResult bonus,
    bool hasSummaryView,
    Action? onComplete
);

/// <summary>Lets rewards fly from their origin to the bars.</summary>
public delegate void OnAnimateRewardsCollect(RewardResult[] rewards, Transform origin, bool delayBetweenSequences);

/// <summary>One message of the inbox, from its turn on screen until the player has closed it.</summary>
public sealed class MessageQueuePresentable : IPresentable
{
    private MessageQueuePayload payload = null!;
    private ScreenServices services = null!;
    private Action<IPresentable>? onComplete;
    private Action<IPresentable>? onCancel;

    /// <summary>The dialog is gone, and the message can be claimed.</summary>
    public event Action<MessageQueuePayload>? onPresentationComplete;

    public event OnAnimateGachaCollect? onAnimateGachaCollect;

    public event OnAnimateRewardsCollect? onAnimateRewardsCollect;

    public PresentationType presentationType => PresentationType.Other;

    public bool hasBegun { get; private set; }

    public void Init(MessageQueuePayload payload, ScreenServices services) => (this.payload, this.services) = (payload, services);

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        (this.onComplete, this.onCancel, hasBegun) = (onComplete, onCancel, true);
        services.OpenDialog<MessageQueueItemDialog>(Fill, parameters: DialogAddParameters.FreeFloating, onGone: Complete);
    }

    /// <summary>Gives up the place in the queue. An open dialog stays, and closing it still claims the message.</summary>
    public void Cancel()
    {
        onComplete = null;
        onCancel?.Invoke(this);
    }

    public void Cleanup() => (onPresentationComplete, onComplete) = (null, null);

    private void Fill(MessageQueueItemDialog dialog)
    {
        dialog.Init(payload, services);
        dialog.onClosePress += ShowRewardsOnce;

        void ShowRewardsOnce()
        {
            dialog.onClosePress -= ShowRewardsOnce;
            ShowRewards(dialog);
        }
    }

    private void ShowRewards(MessageQueueItemDialog dialog)
    {
        var gifts = payload.GetGifts(services.currencyManager);
        RewardResult[] results = [.. gifts.Select(gift => new RewardResult(gift.currencyId, gift.amount))];
        if (payload.GetCrate(services.rewardManager) is { } crate)
            onAnimateGachaCollect?.Invoke(crate.gachaId, results, RewardResult.none, true, null);
        else
            onAnimateRewardsCollect?.Invoke(results, dialog.container, false);
    }

    private void Complete()
    {
        var subscribers = onPresentationComplete;
        onComplete?.Invoke(this);
        Cleanup();
        subscribers?.Invoke(payload);
    }
}
