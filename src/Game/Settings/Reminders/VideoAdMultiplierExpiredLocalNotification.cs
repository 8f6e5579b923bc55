namespace Vantor;

/// <summary>The takings are no longer doubled.</summary>
public sealed class VideoAdMultiplierExpiredLocalNotification : LocalNotification
{
    public void Setup(VantorContent content)
    {
        Time = content.vantorContentSavedData.remainingVideoAdMultiplierDuration;
        ValidateAndSchedule();
    }
}
