/*
 * Carries the services, static data and saved state from which one card is built. It is a readonly
 * struct, so the references can't be swapped after construction, but the saved data behind them
 * still changes as the card is used.
 */
using Tessaro.Core;

namespace Vantor;

public readonly struct UpgradeableCurrencyParameters
{
    public readonly IActionManager actionManager;
    public readonly ITimerService timerService;
    public readonly IUpgradeableCurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly UpgradeableCurrencyData currencyData;
    public readonly UpgradeableCurrencySavedData currencySavedData;

    /// <summary>
    /// Fill the struct through this constructor: default(UpgradeableCurrencyParameters) skips it
    /// and leaves every field null.
    /// </summary>
    public UpgradeableCurrencyParameters(
        IActionManager actionManager,
        ITimerService timerService,
        IUpgradeableCurrencyManager currencyManager,
        IEconomy economy,
        UpgradeableCurrencyData currencyData,
        UpgradeableCurrencySavedData currencySavedData
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(actionManager, currencyManager, economy, currencyData, currencySavedData);
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.currencyData = currencyData;
        this.currencySavedData = currencySavedData;
    }
}
