/*
 * Wraps a goal record about total customers; a reset copies it.
 */
namespace Vantor;

public sealed class GetTotalCustomersGoalDataAsset(GetTotalCustomersGoalData record)
    : GoalDataAsset<GetTotalCustomersGoalData>(record);
