/*
 * Wraps an episode completion record so it can serve as an offer condition.
 */
namespace Vantor;

public sealed class EpisodeCompleteConditionDataAsset(EpisodeCompleteConditionData record)
    : CopiedDataAsset<EpisodeCompleteConditionData, ISpecificOfferConditionData>(record),
        IOfferConditionDataAsset
{
    /// <summary>
    /// Explicit because the public data has the type ISpecificOfferConditionData, and an implicit
    /// implementation must match exactly.
    /// </summary>
    IOfferConditionData IOfferConditionDataAsset.data => data;
}

public interface IOfferConditionDataAsset : IGuidReferenceableAsset
{
    IOfferConditionData data { get; }
}
