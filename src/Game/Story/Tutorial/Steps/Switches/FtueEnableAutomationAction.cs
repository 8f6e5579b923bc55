using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueEnableAutomationAction : FtueInstantActionBase
{
    protected override void Do() => screens.SetAutomationEnabled(true);
}
