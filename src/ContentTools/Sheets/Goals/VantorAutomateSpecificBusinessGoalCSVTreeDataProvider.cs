using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorAutomateSpecificBusinessGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorAutomateSpecificBusinessGoalData>(
        Text("dataName"),
        Key("Goal"),
        Id("rewardId", "Reward"),
        Id("businessId", "VantorScheme"),
        Floats("difficultyIncrement")
    );
