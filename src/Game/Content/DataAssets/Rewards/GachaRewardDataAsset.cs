/*
 * Wraps a gacha reward record, exposed as IRewardData.
 */
namespace Vantor;

public sealed class GachaRewardDataAsset(GachaRewardData record)
    : GenericDataAsset<GachaRewardData, IRewardData>(record),
        IRewardDataAsset
{
    /// <summary>
    /// Discards the old record's contents rather than copying them.
    /// </summary>
    public override void ResetId() => held = new();
}
