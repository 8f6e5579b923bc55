/*
 * Wraps a goal record for upgrading any currency, exposed as IGoalData.
 */
namespace Vantor;

public sealed class UpgradeAnyCurrencyGoalDataAsset(UpgradeAnyCurrencyGoalData record)
    : GoalDataAsset<UpgradeAnyCurrencyGoalData>(record);
