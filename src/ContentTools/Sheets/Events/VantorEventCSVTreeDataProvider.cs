using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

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
