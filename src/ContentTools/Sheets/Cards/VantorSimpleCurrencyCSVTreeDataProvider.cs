using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorSimpleCurrencyCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorSimpleCurrencyData>(
        Text("dataName"),
        Text("assetName"),
        EnumOf<AnalyticCurrencyType>("analyticCurrencyType"),
        Key("Currency"),
        Id("rarityId", "Rarity"),
        Double("lootValue"),
        Bool("isActive"),
        Bool("isContentSpecific")
    );
