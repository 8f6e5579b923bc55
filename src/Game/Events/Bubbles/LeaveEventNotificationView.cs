/*
 * Shows a notification with a localized label; a press plays the confirm sound and then raises
 * onLeaveEventPress.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Leads from an event back to the alley.</summary>
public sealed class LeaveEventNotificationView : HomeNotificationViewBase
{
    [Authored]
    private Label backToMainLabel = null!;

    public event Action? onLeaveEventPress;

    public void Init(ScreenServices services)
    {
        Init();
        backToMainLabel.Text = services.viewDataManager.Get<LeaveEventNotificationViewData>().localizedBackToMain;
        // Each run of Init adds this handler anew, so run it once per view.
        onPress += _ =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
            onLeaveEventPress?.Invoke();
        };
    }
}
