/*
 * Builds goal-count conditions through the shared comparison reader, moving dataName to second
 * place for the constructor.
 */
namespace Vantor;

public sealed class NumGoalsCompleteConditionFlatBufferDataProvider()
    : ComparableOfferConditionFlatBufferDataProvider<NumGoalsCompleteConditionData>(
        (id, comparisonType, comparisonValue, dataName) => new(id, dataName, comparisonType, comparisonValue)
    );
