using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorCollectCurrenciesOfRarityGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCollectCurrenciesOfRarityGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("rarityId", "Rarity"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
