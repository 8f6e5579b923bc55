namespace Vantor;

/// <summary>The store's crates that need to know the running content, and the overview of a crate.</summary>
public sealed partial class ScreenController
{
    private Lifetime? gachaOverview;

    /// <summary>Whether crystals and the stove have the pictures of an event.</summary>
    public bool shouldShowEventCrystalAssets =>
        content.vantorContentData.isEvent && services.IsFeatureEnabled(FeatureName.SellCards);

    /// <summary>Shows the crate slot by slot, and sells it.</summary>
    public void ShowGachaOverviewDialog(PurchasedGachaRewardData crate)
    {
        RemoveGachaOverviewDialog();
        gachaOverview = seasonLifetime.Nested();
        var dialog = services.OpenWindow<GachaOverviewPromptDialog>(made => made.Init(crate, services), gachaOverview);
        dialog.onClosedDialog += RemoveGachaOverviewDialog;
        dialog.onGotoStore += GoToProduct;
        dialog.onGachaFlowBegin += (crateId, results, _) =>
        {
            RemoveGachaOverviewDialog();
            HandlePurchasedGachaFlowBegin(crateId, results);
        };
    }

    public void RemoveGachaOverviewDialog() => gachaOverview?.End();

    private void HandleCrystalCrateInit(CrystalCrateProductView view) => view.Load(shouldShowEventCrystalAssets);
}
