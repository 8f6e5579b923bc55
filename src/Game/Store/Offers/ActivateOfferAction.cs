namespace Vantor;

/// <summary>Records that an offer has begun.</summary>
public struct ActivateOfferAction(ITimerService timerService, VantorContentSavedData contentSavedData, BaseOfferData offer)
    : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public string offerId = offer.id;

    public readonly void Do() => contentSavedData.ActivateOffer(offer, timestamp);
}
