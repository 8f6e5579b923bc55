namespace Vantor;

/// <summary>Begins an offer whatever its conditions say.</summary>
public struct ActivateOfferCheatAction(ITimerService timerService, VantorContentSavedData contentSavedData, BaseOfferData offer)
    : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public string offerId = offer.id;

    public readonly void Do() => contentSavedData.ActivateOffer(offer, timestamp);
}
