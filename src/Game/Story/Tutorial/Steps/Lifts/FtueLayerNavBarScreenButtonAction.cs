using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerNavBarScreenButtonAction : FtueLayeringActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override ILayerable GetLayerable() =>
        Find<NavBarView>("FtueLayerNavBarScreenButtonAction Nabarv View Action could not find a Navbar view")
            .GetButtonLayerableByScreenId(screenId);
}
