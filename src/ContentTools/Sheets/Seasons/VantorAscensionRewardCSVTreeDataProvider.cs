using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorAscensionRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorAscensionRewardData>(
        Text("dataName"),
        Key("AscensionReward"),
        Bool("allowAsRewardWhenUnowned"),
        Ids("availableCurrencyIds", "Currency"),
        ListOf<AscensionRewardGroup, AscensionRewardGroupCSVTreeDataProvider>("ascensionRewardGroups")
    );
