/*
 * Wraps the goal record for buying one business, exposed as IGoalData.
 */
namespace Vantor;

public sealed class BuySpecificBusinessGoalDataAsset(BuySpecificBusinessGoalData record)
    : GoalDataAsset<BuySpecificBusinessGoalData>(record);
