namespace Vantor;

public sealed class TimeSinceLastLogInCondition(TimeSinceLastLogInConditionData record) : ComparableOfferCondition(record);
