namespace Vantor;

[DataProviderGenerator("TimeSinceLastPurchaseConditionData", automap: true)]
public sealed class TimeSinceLastPurchaseConditionData : ComparableOfferConditionData;
