/*
 * Points the tutorial arrow at the timer gacha's notification, which it finds by view type alone.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnGachaNofiticationButtonAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<TimerGachaNotificationView>(
            "FtueShowArrowOnGachaNofiticationButtonAction could not find a TimerGachaNotificationView."
        );
}
