/*
 * Wraps goal records as bundle assets, one sealed class for each record type. GoalDataAsset ties
 * them together: it fixes the interface type to IGoalData, so callers can take any of these assets
 * as IGoalDataAsset and read the goal without knowing its class. On ResetId a goal is rebuilt by
 * its copying constructor, except where a class overrides this.
 */
namespace Vantor;

public interface IGoalDataAsset : IGuidReferenceableAsset
{
    /// <summary>
    /// Met by the public data property inherited from GenericDataAsset, so the goal classes need no
    /// member of their own for it.
    /// </summary>
    IGoalData data { get; }
}

public sealed class AutomateBusinessesGoalDataAsset(AutomateBusinessesGoalData record)
    : GoalDataAsset<AutomateBusinessesGoalData>(record);

public sealed class AutomateSpecificBusinessGoalDataAsset(AutomateSpecificBusinessGoalData record)
    : GoalDataAsset<AutomateSpecificBusinessGoalData>(record);

public sealed class BuySpecificBusinessGoalDataAsset(BuySpecificBusinessGoalData record)
    : GoalDataAsset<BuySpecificBusinessGoalData>(record);

public sealed class CollectCurrenciesOfRarityGoalDataAsset(CollectCurrenciesOfRarityGoalData record)
    : GoalDataAsset<CollectCurrenciesOfRarityGoalData>(record);

public sealed class CollectCurrencyGoalDataAsset(CollectCurrencyGoalData record) : GoalDataAsset<CollectCurrencyGoalData>(record);

public sealed class CollectFromSpecificBusinessGoalDataAsset(CollectFromSpecificBusinessGoalData record)
    : GoalDataAsset<CollectFromSpecificBusinessGoalData>(record);

public sealed class DynamicCollectCurrencyGoalDataAsset(DynamicCollectCurrencyGoalData record)
    : GoalDataAsset<DynamicCollectCurrencyGoalData>(record);

public sealed class GetCustomersForAllBusinessesGoalDataAsset(GetCustomersForAllBusinessesGoalData record)
    : GoalDataAsset<GetCustomersForAllBusinessesGoalData>(record);

public sealed class GetCustomersForBusinessesGoalDataAsset(GetCustomersForBusinessesGoalData record)
    : GoalDataAsset<GetCustomersForBusinessesGoalData>(record);

public sealed class GetCustomersForSpecificBusinessGoalDataAsset(GetCustomersForSpecificBusinessGoalData record)
    : GoalDataAsset<GetCustomersForSpecificBusinessGoalData>(record);

public sealed class GetTotalCustomersGoalDataAsset(GetTotalCustomersGoalData record)
    : GoalDataAsset<GetTotalCustomersGoalData>(record);

public sealed class GetUpgradesForSpecificCurrencyGoalDataAsset(GetUpgradesForSpecificCurrencyGoalData record)
    : GoalDataAsset<GetUpgradesForSpecificCurrencyGoalData>(record);

/// <summary>
/// Since TInterface is IGoalData here, dataType reports IGoalData for a goal asset, not the class
/// of its record. T needs a public constructor that accepts a T, because ResetId finds it by
/// reflection and a missing one shows up as an exception at run time.
/// </summary>
public abstract class GoalDataAsset<T>(T record) : CopiedDataAsset<T, IGoalData>(record), IGoalDataAsset
    where T : IGoalData;

public sealed class HitBreakpointsGoalDataAsset(HitBreakpointsGoalData record) : GoalDataAsset<HitBreakpointsGoalData>(record);

public sealed class SpendCurrencyGoalDataAsset(SpendCurrencyGoalData record) : GoalDataAsset<SpendCurrencyGoalData>(record);

public sealed class UpgradeAnyCurrencyGoalDataAsset(UpgradeAnyCurrencyGoalData record)
    : GoalDataAsset<UpgradeAnyCurrencyGoalData>(record);

public sealed class VantorUpgradeCurrencyOfTypeGoalDataAsset(VantorUpgradeCurrencyOfTypeGoalData record)
    : GoalDataAsset<VantorUpgradeCurrencyOfTypeGoalData>(record)
{
    /// <summary>
    /// Cancels the copying inherited from CopiedDataAsset: after a reset the asset still holds the
    /// same record with the same id.
    /// </summary>
    public override void ResetId() { }
}
