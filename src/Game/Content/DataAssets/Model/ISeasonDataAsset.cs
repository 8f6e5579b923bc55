/*
 * Lets callers read a season without knowing its record's class.
 */
namespace Vantor;

public interface ISeasonDataAsset : IGuidReferenceableAsset
{
    ISeasonData data { get; }
}
