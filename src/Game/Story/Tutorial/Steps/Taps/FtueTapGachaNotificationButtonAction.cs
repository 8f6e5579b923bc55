/*
 * Tutorial step that targets the button of the timer gacha notification.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapGachaNotificationButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView()
    {
        // Drops CardUnlock presentations before the lookup, so asking for the target has a side
        // effect.
        services.presentationManager.RemovePresentationType(PresentationType.CardUnlock);
        return Find<TimerGachaNotificationView>(
            "FtueTapGachaNotificationButtonAction could not find a TimerGachaNotificationView."
        );
    }

    protected override Transform GetTargetElement(IView view) => ((TimerGachaNotificationView)view).button.Transform;
}
