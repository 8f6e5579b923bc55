namespace Vantor;

/// <summary>Switches one feature of one content, perhaps only after a season has been completed.</summary>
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

    public string id { get; }

    public string dataName { get; }

    public string? assetName => null;

    public string contentId { get; }

    /// <summary>The season that must have been completed once before the feature opens; may be empty.</summary>
    public string requiredEpisodeId { get; }

    public FeatureName featureName { get; }

    public bool isEnabled { get; }

    public bool isContentSpecific => false;

    public static FeatureGateData Create() => new(new FeatureGateData());

    public ISavedData CreateSavedData() => throw new NotImplementedException("A feature gate has no saved state.");
}
