namespace Vantor;

/// <summary>Shows the inbox's messages, which take their turns among the other presentations.</summary>
public sealed class MessageQueueDisplay : IMessageQueueDisplay
{
    private const float SecondsBetweenChecks = 1;

    private readonly ScreenServices services;
    private readonly List<MessageQueuePresentable> unclaimedMessages = [];

    public MessageQueueDisplay(ScreenServices services, Lifetime lifetime)
    {
        this.services = services;
        lifetime.Every(SecondsBetweenChecks, OfferWaitingMessages);
    }

    /// <summary>
    /// What was bought in the alley waits for the player's return: the fair has neither its offers nor its cash. And once it has
    /// closed, no claim counts there.
    /// </summary>
    public bool CanShowMessage(MessageQueuePayload message)
    {
        var content = services.screenController.content.vantorContentData;
        return services.actionManager.canAddToQueue
            && (message.offer is not { } bought || content.TakesGoodsOf(bought.offerId))
            && (message.gacha is not { } crate || content.TakesCrate(crate.gachaId, services.dataManager));
    }

    /// <param name="onClosed">Claims the message.</param>
    public void ShowMessage(MessageQueuePayload message, Action onClosed)
    {
        var presentable = new MessageQueuePresentable();
        presentable.Init(message, services);
        presentable.onAnimateRewardsCollect += services.rewardAnimationManager.AnimateRewardsCollect;
        presentable.onAnimateGachaCollect += services.rewardAnimationManager.AnimateGachaCollect;
        presentable.onPresentationComplete += _ =>
        {
            unclaimedMessages.Remove(presentable);
            onClosed();
            message.offer?.ClaimOffer(services.offerManager);
        };
        unclaimedMessages.Add(presentable);
        services.presentationManager.QueuePresentation(presentable);
    }

    /// <summary>
    /// The end of a season empties the presentation queue, and the end of a fire doesn't wake it. A purchase that waits must
    /// neither be lost nor be held back until something else is shown.
    /// </summary>
    private void OfferWaitingMessages()
    {
        var waiting = unclaimedMessages.FindAll(message => !message.hasBegun);
        if (waiting.Count == 0 || services.screenController.isSeasonEnding)
            return;

        var presentations = services.presentationManager;
        foreach (var message in waiting)
        {
            if (!presentations.HasPresentationType(PresentationType.Other, queued => queued == message))
                presentations.QueuePresentation(message);
        }

        presentations.ForceShowValidPresentations();
    }
}
