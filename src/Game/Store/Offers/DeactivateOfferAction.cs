namespace Vantor;

/// <summary>Records that an offer has run out or is sold out.</summary>
public struct DeactivateOfferAction(ITimerService timerService, VantorContentSavedData contentSavedData, BaseOfferData offer)
    : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public string offerId = offer.id;

    public readonly void Do() => contentSavedData.DeactivateOffer(offer, timestamp);
}
