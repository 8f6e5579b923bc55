using Tessaro.Engine;

namespace Vantor;

/// <summary>The tile of the crate that costs crystals, and more of them with each purchase of a day.</summary>
public sealed class CrystalCrateProductView : GachaProductHalfWidthView
{
    [Authored]
    private CrystalCrateStatus status = null!;

    public override void InitChildViews() => status.Init(productData, services, UpdateBuyButton);

    protected override void HandleButtonPressed()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.GACHA_CLICK);
        ShowDetails<CrystalCrateProductDetailsDialog, CrystalCrateProductDetailsDialogData>();
    }
}
