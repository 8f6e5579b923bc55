/*
 * Builds last-purchase conditions by giving the shared comparison reader a constructor call in its
 * own argument order.
 */
namespace Vantor;

public sealed class TimeSinceLastPurchaseConditionFlatBufferDataProvider()
    : ComparableOfferConditionFlatBufferDataProvider<TimeSinceLastPurchaseConditionData>(
        (id, comparisonType, comparisonValue, dataName) => new(id, comparisonType, comparisonValue, dataName)
    );
