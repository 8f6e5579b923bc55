/*
 * Joins a card's prices, currency data and modifier rows, and creates the runtime card from them
 * and its saved state.
 */
namespace Vantor;

public interface IUpgradeableCurrencyData : IUpgradeData, ICurrencyData
{
    ModifierData[] modifierDatas { get; }

    IUpgradeableCurrency CreateUpgradeableCurrency(
        IActionManager actionManager,
        ITimerService timerService,
        IUpgradeableCurrencyManager currencyManager,
        IEconomy economy,
        UpgradeableCurrencySavedData currencySavedData
    );
}
