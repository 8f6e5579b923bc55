namespace Vantor;

/// <summary>Holds while a season has been completed, or while it hasn't.</summary>
[DataProviderGenerator("EpisodeCompleteConditionData", automap: true)]
public sealed class EpisodeCompleteConditionData : OfferConditionData, ISpecificOfferConditionData
{
    public EpisodeCompleteConditionData() { }

    public EpisodeCompleteConditionData(EpisodeCompleteConditionData other)
        : base(NewId.Text(), other.dataName)
    {
        episodeId = other.episodeId;
        shouldComplete = other.shouldComplete;
    }

    [field: CSVDataProviderProperty("Episode"), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string episodeId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool shouldComplete { get; set; }

    public static EpisodeCompleteConditionData Create() => new() { id = NewId.Text() };

    public override IOfferCondition CreateOfferCondition(VantorContent content) => new EpisodeCompleteCondition(this, content);
}
