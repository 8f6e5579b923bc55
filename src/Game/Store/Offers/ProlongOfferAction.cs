namespace Vantor;

/// <summary>Records that a running offer lasts longer, because one of its triggers has fired again.</summary>
public struct ProlongOfferAction(ITimerService timerService, VantorContentSavedData contentSavedData, BaseOfferData offer)
    : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public string offerId = offer.id;

    public readonly void Do() => contentSavedData.ProlongOffer(offer, timestamp);
}
