/*
 * Wraps a goal record about customers for businesses; a reset copies it.
 */
namespace Vantor;

public sealed class GetCustomersForBusinessesGoalDataAsset(GetCustomersForBusinessesGoalData record)
    : GoalDataAsset<GetCustomersForBusinessesGoalData>(record);
