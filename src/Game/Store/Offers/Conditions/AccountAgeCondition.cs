namespace Vantor;

public sealed class AccountAgeCondition(AccountAgeConditionData record) : ComparableOfferCondition(record);
