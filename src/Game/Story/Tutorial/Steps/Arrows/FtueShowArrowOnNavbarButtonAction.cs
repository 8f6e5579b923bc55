/*
 * Points the tutorial arrow at a navigation bar button chosen by name: GetTargetView finds the bar
 * and GetTargetElement the button.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnNavbarButtonAction : FtueShowArrowActionBase
{
    [Authored]
    private LayerableButton targetButton;

    protected override IView GetTargetView() =>
        Find<NavBarView>("FtueShowArrowOnNavbarButtonAction could not find a Navbar view");

    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonTransformByName(targetButton);
}
