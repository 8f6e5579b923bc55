/*
 * Wraps the goal record for automating one business, exposed as IGoalData.
 */
namespace Vantor;

public sealed class AutomateSpecificBusinessGoalDataAsset(AutomateSpecificBusinessGoalData record)
    : GoalDataAsset<AutomateSpecificBusinessGoalData>(record);
