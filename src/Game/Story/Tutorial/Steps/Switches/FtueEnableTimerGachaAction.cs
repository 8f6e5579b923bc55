using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueEnableTimerGachaAction : FtueInstantActionBase
{
    protected override void Do() => screens.SetTimerGachaState(true);
}
