using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorRarityCurrencyRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorRarityCurrencyRewardData>(
        Text("dataName"),
        Key("Reward"),
        Id("rarityId", "Rarity"),
        Double("min"),
        Double("max")
    );
