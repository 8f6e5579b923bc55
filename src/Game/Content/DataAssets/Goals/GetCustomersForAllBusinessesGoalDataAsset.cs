/*
 * Wraps a goal record about customers for all businesses, exposed as IGoalData.
 */
namespace Vantor;

public sealed class GetCustomersForAllBusinessesGoalDataAsset(GetCustomersForAllBusinessesGoalData record)
    : GoalDataAsset<GetCustomersForAllBusinessesGoalData>(record);
