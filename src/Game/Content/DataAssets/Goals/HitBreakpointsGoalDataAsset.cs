/*
 * Wraps a goal record about hitting breakpoints; a reset copies it.
 */
namespace Vantor;

public sealed class HitBreakpointsGoalDataAsset(HitBreakpointsGoalData record) : GoalDataAsset<HitBreakpointsGoalData>(record);
