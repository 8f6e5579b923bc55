using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerGachaNotificationButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<TimerGachaNotificationView>(
            "FtueLayerGachaNotificationButtonAction could not find a TimerGachaNotificationView."
        ).layerableAll;
}
