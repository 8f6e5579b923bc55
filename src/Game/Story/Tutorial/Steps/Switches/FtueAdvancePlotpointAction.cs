using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueAdvancePlotpointAction : FtueInstantActionBase
{
    protected override void Do() => plotpoint.NextFrame();
}
