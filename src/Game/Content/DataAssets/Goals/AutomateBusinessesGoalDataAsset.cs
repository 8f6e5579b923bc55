/*
 * Wraps a goal record for automating businesses; a reset copies it.
 */
namespace Vantor;

public sealed class AutomateBusinessesGoalDataAsset(AutomateBusinessesGoalData record)
    : GoalDataAsset<AutomateBusinessesGoalData>(record);
