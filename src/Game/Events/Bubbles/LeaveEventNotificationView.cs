namespace Vantor;

/// <summary>Leads from an event back to the alley.</summary>
public sealed class LeaveEventNotificationView : HomeNotificationViewBase
{
    public event Action? onLeaveEventPress;

    public void Init(ScreenServices services)
    {
        Init();
        onPress += _ =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
            onLeaveEventPress?.Invoke();
        };
    }
}
