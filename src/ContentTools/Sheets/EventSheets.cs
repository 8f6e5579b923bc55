using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class MilestoneCSVTreeDataProvider()
    : CSVTreeDataProvider<MilestoneData>(Double("amount"), Id("rewardId", "Reward"), Bool("newTag"));

public sealed class VantorEventCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorEventData>(
        Key("VantorEvent"),
        Text("name"),
        Text("dataName"),
        Id("milestoneCurrencyId", "Currency"),
        ListOf<MilestoneData, MilestoneCSVTreeDataProvider>("milestoneDatas"),
        Id("requiredEpisodeId", "Episode"),
        Int("mainMilestoneAmount")
    );
