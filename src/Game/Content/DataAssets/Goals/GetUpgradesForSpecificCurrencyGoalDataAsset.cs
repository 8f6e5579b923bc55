/*
 * Wraps a goal record about upgrades for one currency, exposed as IGoalData.
 */
namespace Vantor;

public sealed class GetUpgradesForSpecificCurrencyGoalDataAsset(GetUpgradesForSpecificCurrencyGoalData record)
    : GoalDataAsset<GetUpgradesForSpecificCurrencyGoalData>(record);
