namespace Vantor;

public sealed class TimeSinceLastPurchaseConditionData : ComparableOfferConditionData;
