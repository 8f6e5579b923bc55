using Tessaro.Core;

namespace Vantor;

public readonly struct VantorCurrencyParameters
{
    public readonly IActionManager actionManager;
    public readonly ITimerService timerService;
    public readonly VantorCurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly VantorCurrencyData currencyData;
    public readonly UpgradeableCurrencySavedData currencySavedData;

    public VantorCurrencyParameters(
        IActionManager actionManager,
        ITimerService timerService,
        VantorCurrencyManager currencyManager,
        IEconomy economy,
        VantorCurrencyData currencyData,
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
