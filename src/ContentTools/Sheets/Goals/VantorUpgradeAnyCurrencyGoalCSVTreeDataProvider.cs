using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorUpgradeAnyCurrencyGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorUpgradeAnyCurrencyGoalData>(
        Text("dataName"),
        Key("Goal"),
        Double("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
