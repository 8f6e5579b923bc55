/*
 * Lets callers read an offer condition without knowing its record's class.
 */
namespace Vantor;

public interface IOfferConditionDataAsset : IGuidReferenceableAsset
{
    IOfferConditionData data { get; }
}
