/*
 * Gives reward assets their shared IRewardData typing and their reset by copying.
 */
namespace Vantor;

public abstract class RewardDataAsset<T>(T record) : CopiedDataAsset<T, IRewardData>(record), IRewardDataAsset
    where T : IRewardData;
