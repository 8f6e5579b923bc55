using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class TypeRarityCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TypeRarityCurrencyRewardData>(
        Text("dataName"),
        EnumOf<VantorCurrencyType>("currencyType"),
        Key("Reward"),
        Id("rarityId", "Rarity"),
        Double("min"),
        Double("max")
    );
