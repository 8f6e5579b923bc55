/*
 * Resets its id by having the held record copied through its constructor.
 */
namespace Vantor;

public sealed class CorralConditionSetDataAsset(CorralConditionSetData record)
    : CopiedDataAsset<CorralConditionSetData, CorralConditionSetData>(record);
