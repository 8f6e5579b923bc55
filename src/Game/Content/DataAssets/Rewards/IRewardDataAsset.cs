/*
 * Lets callers read a reward without knowing its record's class.
 */
namespace Vantor;

public interface IRewardDataAsset : IGuidReferenceableAsset
{
    IRewardData data { get; }
}
