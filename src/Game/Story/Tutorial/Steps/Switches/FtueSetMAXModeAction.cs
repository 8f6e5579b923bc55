using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueSetMAXModeAction : FtueInstantActionBase
{
    [Authored]
    private bool setToMAX;

    protected override void Do() =>
        Find<NavBarView>("FtueSetMAXModeAction could not find an active NavBarView.").SetMaxButtonState(setToMAX);
}
