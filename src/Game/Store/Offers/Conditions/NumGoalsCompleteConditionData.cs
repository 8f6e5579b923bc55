namespace Vantor;

/// <summary>Compares the completed goals of the season.</summary>
[DataProviderGenerator("NumGoalsCompleteConditionData", automap: true)]
public sealed class NumGoalsCompleteConditionData : ComparableOfferConditionData;
