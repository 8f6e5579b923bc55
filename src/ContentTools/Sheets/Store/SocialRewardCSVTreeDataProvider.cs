using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class SocialRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<SocialRewardData>(
        Key("SocialReward"),
        Text("dataName"),
        Id("rewardId", "Reward"),
        Text("labelLocId"),
        Text("url"),
        Text("image")
    );
