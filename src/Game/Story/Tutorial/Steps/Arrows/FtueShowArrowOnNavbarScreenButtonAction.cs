/*
 * Points the tutorial arrow at the navigation bar button of a given screen: GetTargetView finds
 * the bar, GetTargetElement the button.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnNavbarScreenButtonAction : FtueShowArrowActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override IView GetTargetView() =>
        Find<NavBarView>("FtueShowArrowOnNavbarScreenButtonAction could not find a Navbar view");

    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonByScreenId(screenId).Transform;
}
