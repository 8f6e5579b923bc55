namespace Vantor;

public sealed class AccountAgeConditionData : ComparableOfferConditionData;
