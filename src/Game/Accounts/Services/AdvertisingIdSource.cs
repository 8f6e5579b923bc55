namespace Vantor;

/// <summary>Asks the device under which id advertisers know it. Desktops have no such id.</summary>
public class AdvertisingIdSource
{
    public delegate void AnswerHandler(string advertisingId, bool isTrackingAllowed, string error);

    /// <returns>False if the device has no such id. The callback is never called then.</returns>
    public virtual bool Request(AnswerHandler onAnswer) => false;
}
