/*
 * Wraps a goal record for upgrading currencies of a type.
 */
namespace Vantor;

public sealed class VantorUpgradeCurrencyOfTypeGoalDataAsset(VantorUpgradeCurrencyOfTypeGoalData record)
    : GoalDataAsset<VantorUpgradeCurrencyOfTypeGoalData>(record)
{
    /// <summary>
    /// Overrides the inherited copying, so the record and its id survive a reset.
    /// </summary>
    public override void ResetId() { }
}
