namespace Vantor;

/// <summary>Holds while a season has been completed, or while it hasn't.</summary>
public sealed class EpisodeCompleteConditionData : OfferConditionData, ISpecificOfferConditionData
{
    public string episodeId { get; set; } = "";

    public bool shouldComplete { get; set; }
}
