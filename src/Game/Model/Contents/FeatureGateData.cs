namespace Vantor;

public interface IFeatureGateData : IStaticData
{
    string contentId { get; }

    string requiredEpisodeId { get; }

    FeatureName featureName { get; }

    bool isEnabled { get; }
}

/// <summary>Switches one feature of one content, perhaps only after a season has been completed.</summary>
[DataProviderGenerator("FeatureGateData", automap: true)]
[GuidReferenceable(typeof(IFeatureGateData))]
public sealed class FeatureGateData : IFeatureGateData, IVantorStaticData
{
    public FeatureGateData()
        : this("", "", "", "", FeatureName.SellCards, false) { }

    public FeatureGateData(
        string id,
        string dataName,
        string contentId,
        string requiredEpisodeId,
        FeatureName featureName,
        bool isEnabled
    )
    {
        this.id = id;
        this.dataName = dataName;
        this.contentId = contentId;
        this.requiredEpisodeId = requiredEpisodeId;
        this.featureName = featureName;
        this.isEnabled = isEnabled;
    }

    public FeatureGateData(FeatureGateData other)
        : this(NewId.Text(), other.dataName, other.contentId, other.requiredEpisodeId, other.featureName, other.isEnabled) { }

    [field: CSVDataProviderProperty("FeatureGate"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; }

    public string? assetName => null;

    [field: CSVDataProviderProperty("VantorContent"), FlatBufferProviderProperty, GuidReference(typeof(IContentData))]
    public string contentId { get; }

    /// <summary>The season that must have been completed once before the feature opens; may be empty.</summary>
    [field: CSVDataProviderProperty("Episode", nullableId: true), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string requiredEpisodeId { get; }

    [field: CSVDataProviderProperty("feature"), FlatBufferProviderProperty("Feature")]
    public FeatureName featureName { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isEnabled { get; }

    public bool isContentSpecific => false;

    public static FeatureGateData Create() => new(new FeatureGateData());

    public ISavedData CreateSavedData() => throw new NotImplementedException("A feature gate has no saved state.");
}
