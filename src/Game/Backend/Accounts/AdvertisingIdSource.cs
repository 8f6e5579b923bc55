namespace Vantor;

/// <summary>Asks the device under which id advertisers know it. Desktops have no such id.</summary>
public class AdvertisingIdSource
{
    public delegate void AnswerHandler(string advertisingId, bool isTrackingAllowed, string error);

    /// <returns>False where the device can't be asked; then nobody answers.</returns>
    public virtual bool Request(AnswerHandler onAnswer) => false;
}
