/*
 * Gives goal assets their shared IGoalData typing and their reset by copying.
 */
namespace Vantor;

public abstract class GoalDataAsset<T>(T record) : CopiedDataAsset<T, IGoalData>(record), IGoalDataAsset
    where T : IGoalData;
