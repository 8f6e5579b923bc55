/*
 * Maps purchase and automation increments to four float lists at slots 0 to 3.
 */
namespace Vantor;

/// <summary>
/// Levels take slots 0 and 1 and amounts 2 and 3, purchase before automation in each pair.
/// </summary>
public sealed class BusinessRequirementIncrementFlatBufferDataProvider()
    : FlatBufferDataProvider<BusinessRequirementIncrementData>(row =>
        new()
        {
            currencyLevelForPurchase = row.Floats(0, increments => increments.currencyLevelForPurchase),
            currencyLevelForAutomation = row.Floats(1, increments => increments.currencyLevelForAutomation),
            currencyAmountForPurchase = row.Floats(2, increments => increments.currencyAmountForPurchase),
            currencyAmountForAutomation = row.Floats(3, increments => increments.currencyAmountForAutomation),
        }
    );
