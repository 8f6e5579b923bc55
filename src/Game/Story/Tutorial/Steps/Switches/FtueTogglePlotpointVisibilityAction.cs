using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTogglePlotpointVisibilityAction : FtueInstantActionBase
{
    [Authored]
    private bool visible;

    protected override void Do() => plotpoint.ToggleVisibility(visible);
}
