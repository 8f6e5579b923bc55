namespace Vantor;

[DataProviderGenerator("AccountAgeConditionData", automap: true)]
public sealed class AccountAgeConditionData : ComparableOfferConditionData;
