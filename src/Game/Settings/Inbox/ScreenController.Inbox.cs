namespace Vantor;

/// <summary>The inbox's messages take their turns among the other presentations.</summary>
public sealed partial class ScreenController
{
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

    /// <summary>The end of a season empties the presentation queue, and a purchase that waited in it must not be lost.</summary>
    private void QueueDroppedMessages()
    {
        var presentations = services.presentationManager;
        foreach (var message in unclaimedMessages.Where(message => !message.hasBegun))
        {
            if (!presentations.HasPresentationType(PresentationType.Other, queued => queued == message))
                presentations.QueuePresentation(message);
        }
    }
}
