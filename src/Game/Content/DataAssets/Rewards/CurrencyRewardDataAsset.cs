/*
 * Wraps a currency reward record, exposed as IRewardData; a reset copies it.
 */
namespace Vantor;

public sealed class CurrencyRewardDataAsset(CurrencyRewardData record) : RewardDataAsset<CurrencyRewardData>(record);
