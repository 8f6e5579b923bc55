/*
 * Builds last-login conditions by giving the shared comparison reader a constructor call in
 * unchanged argument order.
 */
namespace Vantor;

public sealed class TimeSinceLastLogInConditionFlatBufferDataProvider()
    : ComparableOfferConditionFlatBufferDataProvider<TimeSinceLastLogInConditionData>(
        (id, comparisonType, comparisonValue, dataName) => new(id, comparisonType, comparisonValue, dataName)
    );
