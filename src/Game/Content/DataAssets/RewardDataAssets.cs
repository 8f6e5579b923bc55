/*
 * Wraps reward records as bundle assets, most of them readable as IRewardData through
 * IRewardDataAsset. The classes differ in what ResetId does to the record: copy it, start an empty
 * one, or leave it.
 */
namespace Vantor;

public interface IRewardDataAsset : IGuidReferenceableAsset
{
    IRewardData data { get; }
}

/// <summary>
/// Typed by its own record class and not an IRewardDataAsset, so code that looks for that interface
/// passes it by.
/// </summary>
public sealed class AscensionRewardDataAsset(AscensionRewardData record)
    : CopiedDataAsset<AscensionRewardData, AscensionRewardData>(record);

public sealed class BundleRewardDataAsset(BundleRewardData record) : RewardDataAsset<BundleRewardData>(record);

public sealed class CurrencyRewardDataAsset(CurrencyRewardData record) : RewardDataAsset<CurrencyRewardData>(record);

public sealed class DynamicCurrencyRewardDataAsset(DynamicCurrencyRewardData record)
    : RewardDataAsset<DynamicCurrencyRewardData>(record);

public sealed class GachaRewardDataAsset(GachaRewardData record)
    : GenericDataAsset<GachaRewardData, IRewardData>(record),
        IRewardDataAsset
{
    /// <summary>
    /// Starts from a fresh record instead of a copy, so what the old one held is dropped.
    /// </summary>
    public override void ResetId() => held = new();
}

public sealed class RarityCurrencyRewardDataAsset(RarityCurrencyRewardData record)
    : RewardDataAsset<RarityCurrencyRewardData>(record);

public abstract class RewardDataAsset<T>(T record) : CopiedDataAsset<T, IRewardData>(record), IRewardDataAsset
    where T : IRewardData;

/// <summary>
/// Skips RewardDataAsset and its copying, so a reset keeps the record.
/// </summary>
public sealed class TypeRarityCurrencyRewardDataAsset(TypeRarityCurrencyRewardData record)
    : GenericDataAsset<TypeRarityCurrencyRewardData, IRewardData>(record),
        IRewardDataAsset;

public sealed class VantorAscensionRewardDataAsset(VantorAscensionRewardData record)
    : GenericDataAsset<VantorAscensionRewardData, VantorAscensionRewardData>(record);
