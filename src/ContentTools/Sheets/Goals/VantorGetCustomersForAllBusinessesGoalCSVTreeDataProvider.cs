using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorGetCustomersForAllBusinessesGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetCustomersForAllBusinessesGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
