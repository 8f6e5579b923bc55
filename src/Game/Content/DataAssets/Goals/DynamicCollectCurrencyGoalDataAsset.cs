/*
 * Wraps a dynamic currency collection goal record; a reset copies it.
 */
namespace Vantor;

public sealed class DynamicCollectCurrencyGoalDataAsset(DynamicCollectCurrencyGoalData record)
    : GoalDataAsset<DynamicCollectCurrencyGoalData>(record);
