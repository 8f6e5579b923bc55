using Tessaro.Engine;

namespace Vantor;

/// <summary>Another look for the add button of one currency.</summary>
[Authored, ListedViewData]
public sealed class CurrencyAddButtonViewData : DataAsset, IViewData, IViewDataOverrider
{
    [Authored]
    public AnimatorController buttonController { get; private set; } = null!;

    [Authored]
    public string currencyId { get; private set; } = null!;

    public bool WillOverrideSelector(IViewData viewData) =>
        viewData is CurrencyAddButtonViewData other && other.currencyId == currencyId;

    public AssetReferencePrefab GetAssetReference() => throw new NotImplementedException("A button's look has no view.");
}
