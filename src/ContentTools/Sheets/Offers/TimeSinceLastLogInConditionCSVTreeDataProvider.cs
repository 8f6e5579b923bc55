using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class TimeSinceLastLogInConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TimeSinceLastLogInConditionData>(
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );
