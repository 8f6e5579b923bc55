using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class AscensionRewardGroupCSVTreeDataProvider()
    : CSVTreeDataProvider<AscensionRewardGroup>(Double("ascendPowerRequired"), Ids("rewardIds", "Reward"));
