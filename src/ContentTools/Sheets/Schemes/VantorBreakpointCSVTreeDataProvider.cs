using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorBreakpointCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBreakpointData>(
        Text("dataName"),
        Key("VantorBreakpoint"),
        Int("progressAmount"),
        Id("rewardId", "Reward")
    );
