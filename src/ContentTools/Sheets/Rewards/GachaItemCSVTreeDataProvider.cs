using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class GachaItemCSVTreeDataProvider()
    : CSVTreeDataProvider<GachaItem>(Id("rewardId", "Reward"), Int("weight"), Bool("allowAsRandomReward"));
