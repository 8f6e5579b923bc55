/*
 * Wraps a goal record for collecting currencies by rarity, exposed as IGoalData.
 */
namespace Vantor;

public sealed class CollectCurrenciesOfRarityGoalDataAsset(CollectCurrenciesOfRarityGoalData record)
    : GoalDataAsset<CollectCurrenciesOfRarityGoalData>(record);
