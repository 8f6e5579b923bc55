namespace Vantor;

/// <summary>The inbox's messages take their turns among the other presentations.</summary>
public sealed partial class ScreenController
{
    private const float SecondsBetweenMessageChecks = 1;

    private readonly List<MessageQueuePresentable> unclaimedMessages = [];

    /// <param name="onClosed">Claims the message.</param>
    public void ShowMessage(MessageQueuePayload message, Action onClosed)
    {
        var presentable = new MessageQueuePresentable();
        presentable.Init(message, services);
        presentable.onAnimateRewardsCollect += rewardAnimationManager.AnimateRewardsCollect;
        presentable.onAnimateGachaCollect += rewardAnimationManager.AnimateGachaCollect;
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
        if (waiting.Count == 0 || isSeasonEnding)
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
