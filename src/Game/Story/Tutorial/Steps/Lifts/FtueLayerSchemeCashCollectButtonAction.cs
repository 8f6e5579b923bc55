using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerSchemeCashCollectButtonAction : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override ILayerable GetLayerable()
    {
        var scheme = Find<SchemeActiveView>(
            $"FtueLayer Cash Collect Button Action could not find a scheme view for id: {schemeId}",
            view => view.schemeId == schemeId
        );
        scheme.FtueActivateCashCollectAnimator();
        return scheme.layerableCashCollectButton;
    }
}
