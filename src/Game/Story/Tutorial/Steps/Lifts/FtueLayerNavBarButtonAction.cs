using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerNavBarButtonAction : FtueLayeringActionBase
{
    [Authored]
    private LayerableButton targetButton;

    protected override ILayerable GetLayerable() =>
        Find<NavBarView>("FtueLayerNavBarButtonAction NavBar View Action could not find a Navbar view")
            .GetButtonLayerableByName(targetButton);
}
