/*
 * Wraps an ascension reward record under its own class, not IRewardData.
 */
namespace Vantor;

public sealed class AscensionRewardDataAsset(AscensionRewardData record)
    : CopiedDataAsset<AscensionRewardData, AscensionRewardData>(record);
