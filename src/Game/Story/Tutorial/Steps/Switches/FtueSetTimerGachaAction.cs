using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueSetTimerGachaAction : FtueInstantActionBase
{
    [Authored]
    private string overrideTimerGachaId = "";

    protected override void Do() =>
        screens.FtueOverrideTimerGacha(
            overrideTimerGachaId.Length > 0
                ? overrideTimerGachaId
                : throw new InvalidOperationException("FtueSetTimerGachaAction does not have a valid override Id.")
        );
}
