using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class NumGoalsCompleteConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<NumGoalsCompleteConditionData>(
        Text("dataName"),
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );
