/*
 * Wraps a dynamic currency reward record; a reset replaces it by its copy.
 */
namespace Vantor;

public sealed class DynamicCurrencyRewardDataAsset(DynamicCurrencyRewardData record)
    : RewardDataAsset<DynamicCurrencyRewardData>(record);
