using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class TimeSinceLastPurchaseConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TimeSinceLastPurchaseConditionData>(
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );
