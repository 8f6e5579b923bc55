/*
 * Points the tutorial arrow at a scheme's view, found through ISchemeStateView by comparing scheme
 * ids.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnSchemeAction : FtueShowArrowActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override IView GetTargetView() =>
        Find<ISchemeStateView>($"FtueShowArrowOnSchemeAction could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        );
}
