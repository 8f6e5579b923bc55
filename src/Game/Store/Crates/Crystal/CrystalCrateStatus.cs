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
        var product = (IncrementingProductData)productData;
        lifetime.CountDown(resetTimeLabel, () => GetTimeLeft(product, services), Update);

        void Update()
        {
            crystalAmountLabel.Text = CrystalValue.FormatBalance(services.currencyManager.GetCurrencyAmount(product.currencyId));
            onUpdate();
        }
    }

    /// <summary>In milliseconds. The periods follow each other without a gap, counted from the last saved reset.</summary>
    private static long GetTimeLeft(IncrementingProductData product, ScreenServices services)
    {
        var period = product.secondsPerReset * 1000;
        var start = product.FindSavedData(services.dataManager, services.userData)?.lastResetTime ?? 0;
        return period > 0 ? period - (services.timerService.GetUnixTimeStampInMilliseconds() - start) % period : 0;
    }
}
