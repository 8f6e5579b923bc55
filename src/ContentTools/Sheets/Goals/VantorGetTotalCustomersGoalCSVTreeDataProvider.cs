using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorGetTotalCustomersGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetTotalCustomersGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
