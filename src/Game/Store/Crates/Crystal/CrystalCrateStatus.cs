using Tessaro.Engine;

namespace Vantor;

/// <summary>The player's crystals, and the time until the crystal crate's price is back at its first step.</summary>
public sealed class CrystalCrateStatus : LivingComponent
{
    [Authored]
    private Label resetTimeLabel = null!;

    [Authored]
    private Label crystalAmountLabel = null!;

    /// <param name="onUpdate">Called with every update, since the price or the balance may have changed.</param>
    public void Init(IProductData productData, ScreenServices services, Action onUpdate)
    {
        var product = (IncrementingProduct)services.purchaseManager.GetProduct(productData.id)!;
        lifetime.CountDown(
            resetTimeLabel,
            () => product.GetTimeToReset(services.timerService.GetUnixTimeStampInMilliseconds()),
            Update
        );

        void Update()
        {
            crystalAmountLabel.ShowCrystals(services.currencyManager.GetCurrencyAmount(productData.currencyId));
            onUpdate();
        }
    }
}
