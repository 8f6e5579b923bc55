namespace Vantor;

public sealed class TimeSinceLastLogInConditionData : ComparableOfferConditionData;
