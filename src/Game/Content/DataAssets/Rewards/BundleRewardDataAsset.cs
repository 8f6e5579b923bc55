/*
 * Wraps a bundle reward record, exposed as IRewardData; a reset copies it.
 */
namespace Vantor;

public sealed class BundleRewardDataAsset(BundleRewardData record) : RewardDataAsset<BundleRewardData>(record);
