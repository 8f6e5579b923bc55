namespace Vantor;

/// <summary>Compares the completed goals of the season.</summary>
public sealed class NumGoalsCompleteConditionData : ComparableOfferConditionData;
