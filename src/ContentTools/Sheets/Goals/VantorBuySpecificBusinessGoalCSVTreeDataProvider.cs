using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorBuySpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBuySpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("businessId", "VantorScheme"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
