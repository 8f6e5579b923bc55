/*
 * Builds account-age conditions by giving the shared comparison reader a constructor call in
 * unchanged argument order.
 */
namespace Vantor;

public sealed class AccountAgeConditionFlatBufferDataProvider()
    : ComparableOfferConditionFlatBufferDataProvider<AccountAgeConditionData>(
        (id, comparisonType, comparisonValue, dataName) => new(id, comparisonType, comparisonValue, dataName)
    );
