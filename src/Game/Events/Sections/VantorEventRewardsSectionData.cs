using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class VantorEventRewardsSectionData : MilestoneTints, IViewData
{
    public int elementsPerPage = 3;
    public bool enforceStaticPageIndexes = true;
    public ObjectTemplate pageIndicatorTemplate = null!;
    public Colour pageIndicatorActiveColor;
    public Colour pageIndicatorInactiveColor;

    [Authored]
    private AssetReferencePrefab viewRef = null!;

    public VantorEventRewardsSectionData() =>
        (bonusBGSideTint, bonusBGMiddleTint) = (Colour.Parse("#4A2F21"), Colour.Parse("#381E0E"));

    public AssetReferencePrefab GetAssetReference() => viewRef;
}
