using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorGetCustomersForBusinessesGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorGetCustomersForBusinessesGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("individualAmount"),
        Id("rewardId", "Reward"),
        Int("businessAmount"),
        Floats("difficultyIncrement")
    );
