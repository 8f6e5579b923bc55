/*
 * Wraps a goal record for collecting a currency; a reset copies it.
 */
namespace Vantor;

public sealed class CollectCurrencyGoalDataAsset(CollectCurrencyGoalData record) : GoalDataAsset<CollectCurrencyGoalData>(record);
