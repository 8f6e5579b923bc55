using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class BusinessRequirementIncrementCSVTreeDataProvider()
    : CSVTreeDataProvider<BusinessRequirementIncrementData>(
        Floats("currencyLevelForPurchase"),
        Floats("currencyLevelForAutomation"),
        Floats("currencyAmountForPurchase"),
        Floats("currencyAmountForAutomation")
    );
