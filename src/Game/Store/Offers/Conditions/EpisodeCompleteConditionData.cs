namespace Vantor;

/// <summary>Holds while a season has been completed, or while it hasn't.</summary>
[DataProviderGenerator("EpisodeCompleteConditionData", automap: true)]
public sealed class EpisodeCompleteConditionData : OfferConditionData, ISpecificOfferConditionData
{
    [field: CSVDataProviderProperty("Episode"), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string episodeId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool shouldComplete { get; set; }
}
