/*
 * Wraps a goal record for spending a currency; a reset copies it.
 */
namespace Vantor;

public sealed class SpendCurrencyGoalDataAsset(SpendCurrencyGoalData record) : GoalDataAsset<SpendCurrencyGoalData>(record);
