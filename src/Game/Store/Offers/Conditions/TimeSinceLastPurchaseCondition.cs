namespace Vantor;

public sealed class TimeSinceLastPurchaseCondition(TimeSinceLastPurchaseConditionData record) : ComparableOfferCondition(record);
