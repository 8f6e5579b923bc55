namespace Vantor;

public sealed class NumGoalsCompleteConditionFlatBufferDataProvider
    : ComparableOfferConditionFlatBufferDataProvider<NumGoalsCompleteConditionData>;
