using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueToggleDarkenLayerAction : FtueInstantActionBase
{
    [Authored]
    private bool visible;

    protected override void Do() => plotpoint.darkenLayer?.IsActiveSelf = visible;
}
