using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorHitBreakpointsGoalCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorHitBreakpointsGoalData>(
        Text("dataName"),
        Key("Goal"),
        Int("amount").As("targetAmount"),
        Id("rewardId", "Reward"),
        Floats("difficultyIncrement")
    );
