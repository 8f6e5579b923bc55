/*
 * Lets callers read a character without knowing its record's class.
 */
namespace Vantor;

public interface ICharacterDataAsset : IGuidReferenceableAsset
{
    ICharacterData data { get; }
}
