/*
 * Lets callers read a content record without knowing its class.
 */
namespace Vantor;

public interface IContentDataAsset : IGuidReferenceableAsset
{
    IContentData data { get; }
}
