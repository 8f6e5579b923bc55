using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class BusinessSeasonCSVTreeDataProvider()
    : CSVTreeDataProvider<BusinessSeasonData>(
        Id("businessId", "VantorScheme"),
        Id("businessBalanceId", "BusinessBalance"),
        Id("breakpointSequenceId", "BreakpointSequence"),
        Modifiers("breakpointModifierDatas", "VantorScheme").As("modifierDatas")
    );
