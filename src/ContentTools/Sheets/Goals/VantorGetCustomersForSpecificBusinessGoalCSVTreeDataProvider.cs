using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorGetCustomersForSpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetCustomersForSpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("businessId", "VantorScheme"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
