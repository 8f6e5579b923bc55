/*
 * Lets callers read a business without knowing its record's class.
 */
namespace Vantor;

public interface IBusinessDataAsset : IGuidReferenceableAsset
{
    IBusinessData data { get; }
}
