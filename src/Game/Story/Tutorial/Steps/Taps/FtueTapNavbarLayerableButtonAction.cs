/*
 * Tutorial step that targets a navigation bar button chosen by a LayerableButton value, where
 * FtueTapNavbarButtonAction goes by screen id.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapNavbarLayerableButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private LayerableButton targetButton;

    protected override IView GetTargetView() =>
        Find<NavBarView>("FtueTapNavbarLayerableButtonAction could not find a Navbar view");

    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonTransformByName(targetButton);
}
