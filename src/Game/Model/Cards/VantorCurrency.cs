namespace Vantor;

/// <summary>A card of the collection.</summary>
public class VantorCurrency(VantorCurrencyParameters parameters)
    : UpgradeableCurrency(
        new UpgradeableCurrencyParameters(
            parameters.actionManager,
            parameters.timerService,
            parameters.currencyManager,
            parameters.economy,
            parameters.currencyData,
            parameters.currencySavedData
        )
    )
{
    private readonly VantorCurrencyData vantorCurrencyData = parameters.currencyData;

    public VantorCurrencyType currencyType => vantorCurrencyData.currencyType;

    public VantorCharacter character => vantorCurrencyData.character;

    public List<ModifierData> GetModifiersAffectingTheseCategories(string[] categories) =>
        [
            .. categories.SelectMany(category =>
                modifierData.modifierDatas.Where(modifier => modifier.modifierCategory == category)
            ),
        ];
}
