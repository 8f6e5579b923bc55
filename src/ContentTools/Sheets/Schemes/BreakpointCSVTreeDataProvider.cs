using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class BreakpointCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<BreakpointData>(Key("VantorBreakpoint"), Int("progressAmount"), Id("rewardId", "Reward"));
