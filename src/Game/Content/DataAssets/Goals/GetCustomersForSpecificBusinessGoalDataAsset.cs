/*
 * Wraps a goal record about customers for one business, exposed as IGoalData.
 */
namespace Vantor;

public sealed class GetCustomersForSpecificBusinessGoalDataAsset(GetCustomersForSpecificBusinessGoalData record)
    : GoalDataAsset<GetCustomersForSpecificBusinessGoalData>(record);
