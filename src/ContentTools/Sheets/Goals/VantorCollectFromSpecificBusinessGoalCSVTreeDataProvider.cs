using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorCollectFromSpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorCollectFromSpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Id("businessId", "VantorScheme"),
        Floats("difficultyIncrement")
    );
