using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What can be tuned about the game as a whole, and which of its features are open.</summary>
public sealed class VantorConfig : DataAsset
{
    [Authored]
    private double _idleStateTimePeriod = 60;

    [Authored]
    private double _secondsBeforeForcedSessionReset = 360;

    [Authored]
    private double _secondsBackgroundedBeforeSessionReset = 30;

    [Authored]
    private int _notificationPermissionsEpisodeIndex;

    [Authored]
    private string _notificationPermissionsPlotpointId = "";

    [Authored]
    private double _secondsUntilDisableEventPremiumPurchase = 30;

    [Authored]
    private string[] _ratingsDialogTriggerIds = [];

    /// <summary>Who was away longer than so many seconds is greeted with what he earned.</summary>
    public double idleStateTimePeriod => _idleStateTimePeriod;

    public double secondsBeforeForcedSessionReset => _secondsBeforeForcedSessionReset;

    public double secondsBackgroundedBeforeSessionReset => _secondsBackgroundedBeforeSessionReset;

    /// <summary>The season and the scene in which the game asks whether it may send notifications.</summary>
    public int notificationPermissionsEpisodeIndex => _notificationPermissionsEpisodeIndex;

    public string notificationPermissionsPlotpointId => _notificationPermissionsPlotpointId;

    /// <summary>So shortly before an event's end nothing can be bought for it.</summary>
    public double secondsUntilDisableEventPremiumPurchase => _secondsUntilDisableEventPremiumPurchase;

    /// <summary>After which scenes and goals the player may be asked what he thinks of the game.</summary>
    public IReadOnlyList<string> ratingsDialogTriggerIds => _ratingsDialogTriggerIds;

    /// <summary>Other gates than those of the content.</summary>
    public static void InitializeFeatureGates(FeatureGateData[] gates) => Stage.Current.Get<GivenGates>().Gates = gates;

    /// <summary>The first gate of the feature decides; a feature without a gate is open.</summary>
    public static bool IsFeatureEnabled(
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
    public static int GetFeatureRequiredEpisode(IUserData userData, IDataManager dataManager, FeatureName featureName) =>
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

        Debug.LogWarning($"Unable to find seasonId '{gate.requiredEpisodeId}' in the save data.");
        return false;
    }

    private sealed class GivenGates
    {
        public IFeatureGateData[]? Gates { get; set; }
    }
}
