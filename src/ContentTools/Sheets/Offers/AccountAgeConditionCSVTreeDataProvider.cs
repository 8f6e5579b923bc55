using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class AccountAgeConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<AccountAgeConditionData>(
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );
