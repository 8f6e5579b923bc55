using Tessaro.Engine;

namespace Vantor;

/// <summary>The tile of the crate that costs crystals, and more of them with each purchase of a day.</summary>
public sealed class CrystalCrateProductView : GachaProductHalfWidthView
{
    [Authored]
    private CrystalCrateStatus status = null!;

    private bool showsEventArt;

    /// <summary>It is ready for <see cref="Load"/>.</summary>
    public event Action<CrystalCrateProductView>? onInit;

    public override void InitChildViews() => onInit?.Invoke(this);

    public void Load(bool shouldShowEventCrystalAssets)
    {
        showsEventArt = shouldShowEventCrystalAssets;
        var viewData = (CrystalCrateProductViewData)productViewData;
        status.SetContextArt(showsEventArt ? viewData.eventArt : viewData.standardArt);
        status.Init(productData, services, UpdateBuyButton);
    }

    public override void HandleButtonPressed()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.GACHA_CLICK);
        ShowDetails<CrystalCrateProductDetailsDialog, CrystalCrateProductDetailsDialogData>(dialog =>
            dialog.Init(productData, showsEventArt, services)
        );
    }
}
