/*
 * Cuts the hole over the view of one scheme, matched by schemeId among the views that implement
 * ISchemeStateView.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueRevealOnSchemeTarget : FtueRevealActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override IView GetTargetView() =>
        Find<ISchemeStateView>($"FtueRevealOnSchemeTarget could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        );
}
