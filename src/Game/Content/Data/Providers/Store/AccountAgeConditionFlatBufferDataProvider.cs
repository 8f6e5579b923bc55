namespace Vantor;

public sealed class AccountAgeConditionFlatBufferDataProvider
    : ComparableOfferConditionFlatBufferDataProvider<AccountAgeConditionData>;
