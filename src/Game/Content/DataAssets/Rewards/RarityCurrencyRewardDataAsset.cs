/*
 * Wraps a rarity currency reward record; a reset replaces it by its copy.
 */
namespace Vantor;

public sealed class RarityCurrencyRewardDataAsset(RarityCurrencyRewardData record)
    : RewardDataAsset<RarityCurrencyRewardData>(record);
