/*
 * Lets callers read a rarity without knowing its record's class.
 */
namespace Vantor;

public interface IRarityDataAsset : IGuidReferenceableAsset
{
    IRarityData data { get; }
}
