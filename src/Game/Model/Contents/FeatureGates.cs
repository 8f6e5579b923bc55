using Tessaro.Engine;

namespace Vantor;

public enum FeatureName
{
    SellCards,
    BuyCurrency,
    VideoAdForCurrency,
}

/// <summary>Tells which features the player has reached.</summary>
public static class FeatureGates
{
    /// <summary>Uses these gates instead of those of the content.</summary>
    public static void Replace(FeatureGateData[] gates) => Stage.Current.Get<GivenGates>().Gates = gates;

    /// <summary>The first gate of the feature decides; a feature without a gate is open.</summary>
    public static bool IsOpen(
        IUserData userData,
        IDataManager dataManager,
        FeatureName featureName,
        bool skipEpisodeCheck = false
    ) =>
        GatesOf(userData, dataManager, featureName).FirstOrDefault() is not { } gate
        || (
            gate.isEnabled
            && (skipEpisodeCheck || gate.requiredEpisodeId.Length == 0 || HasCompleted(gate, userData, dataManager))
        );

    /// <returns>Which season of the content the feature waits for, counted from 1; 0 for one that isn't there, -1 for none.</returns>
    public static int RequiredEpisode(IUserData userData, IDataManager dataManager, FeatureName featureName) =>
        GatesOf(userData, dataManager, featureName).FirstOrDefault(gate => gate.requiredEpisodeId.Length > 0) is { } gate
            ? SlotOf(gate, dataManager) + 1
            : -1;

    private static IEnumerable<IFeatureGateData> GatesOf(IUserData userData, IDataManager dataManager, FeatureName featureName) =>
        (Stage.CurrentOrNone?.Get<GivenGates>().Gates ?? dataManager.GetAllData<IFeatureGateData>()).Where(gate =>
            gate.contentId == userData.contentId && gate.featureName == featureName
        );

    private static int SlotOf(IFeatureGateData gate, IDataManager dataManager) =>
        dataManager.GetData<VantorContentData>(gate.contentId).GetFirstSeasonIndex(gate.requiredEpisodeId, 0, 0);

    private static bool HasCompleted(IFeatureGateData gate, IUserData userData, IDataManager dataManager)
    {
        var slot = SlotOf(gate, dataManager);
        if (slot != -1)
            return ((ContentSavedData)userData.GetSavedData<IContentData>(gate.contentId, dataManager)).playthroughAmounts[slot]
                > 0;

        Log.Warning($"Unable to find seasonId '{gate.requiredEpisodeId}' in the save data.");
        return false;
    }

    private sealed class GivenGates
    {
        public IFeatureGateData[]? Gates { get; set; }
    }
}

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

    [field:
        CSVDataProviderProperty("feature"),
        FlatBufferProviderProperty("Feature", write: "feature", writeTypeCast: typeof(FeatureBuffer))
    ]
    public FeatureName featureName { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isEnabled { get; }

    public bool isContentSpecific => false;

    public static FeatureGateData Create() => new(new FeatureGateData());

    public ISavedData CreateSavedData() => throw new NotImplementedException("A feature gate has no saved state.");
}
