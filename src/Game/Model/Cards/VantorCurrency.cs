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
    public VantorCurrencyData cardData { get; } = parameters.currencyData;

    public VantorCurrencyType currencyType => cardData.currencyType;

    public VantorCharacter character => cardData.character;

    public List<ModifierData> GetModifiersAffectingTheseCategories(string[] categories) =>
        [
            .. categories.SelectMany(category =>
                modifierData.modifierDatas.Where(modifier => modifier.modifierCategory == category)
            ),
        ];
}
