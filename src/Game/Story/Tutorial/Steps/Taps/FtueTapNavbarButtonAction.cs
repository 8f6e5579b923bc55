/*
 * Tutorial step that targets the navigation bar's button for an authored screen.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapNavbarButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override IView GetTargetView() => Find<NavBarView>("FtueTapNavbarButtonAction could not find a Navbar view");

    /// <summary>
    /// The cast relies on GetTargetView returning a NavBarView.
    /// </summary>
    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonByScreenId(screenId).Transform;
}
