namespace Vantor;

public sealed class NumGoalsCompleteCondition(NumGoalsCompleteConditionData record, VantorContent content)
    : ComparableOfferCondition(record, content.currentSeason?.seasonSavedData.GetNumberOfCompletedGoals() ?? 0);
