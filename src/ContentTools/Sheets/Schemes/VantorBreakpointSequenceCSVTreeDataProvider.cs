using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class VantorBreakpointSequenceCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VantorBreakpointSequenceData>(
        Text("dataName"),
        Key("BreakpointSequence"),
        Ids("breakpointIds", "VantorBreakpoint")
    );
