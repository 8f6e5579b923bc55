using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class MilestoneCSVTreeDataProvider()
    : CSVTreeDataProvider<MilestoneData>(Double("amount"), Id("rewardId", "Reward"), Bool("newTag"));
