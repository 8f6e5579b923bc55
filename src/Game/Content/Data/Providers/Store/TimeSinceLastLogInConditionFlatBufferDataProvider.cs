namespace Vantor;

public sealed class TimeSinceLastLogInConditionFlatBufferDataProvider
    : ComparableOfferConditionFlatBufferDataProvider<TimeSinceLastLogInConditionData>;
