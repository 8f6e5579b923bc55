using Tessaro.Engine;

namespace Vantor;

/// <summary>What can be tuned about the game as a whole, and which of its features are open.</summary>
[Authored]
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

    /// <summary>After an absence of more seconds than this, the game shows the player what was earned.</summary>
    public double idleStateTimePeriod => _idleStateTimePeriod;

    public double secondsBeforeForcedSessionReset => _secondsBeforeForcedSessionReset;

    public double secondsBackgroundedBeforeSessionReset => _secondsBackgroundedBeforeSessionReset;

    /// <summary>The season and the scene in which the game asks whether it may send notifications.</summary>
    public int notificationPermissionsEpisodeIndex => _notificationPermissionsEpisodeIndex;

    public string notificationPermissionsPlotpointId => _notificationPermissionsPlotpointId;

    /// <summary>For this long before an event's end, nothing can be bought for it.</summary>
    public double secondsUntilDisableEventPremiumPurchase => _secondsUntilDisableEventPremiumPurchase;

    /// <summary>After which scenes and goals the player may be asked to rate the game.</summary>
    public IReadOnlyList<string> ratingsDialogTriggerIds => _ratingsDialogTriggerIds;

    /// <inheritdoc cref="FeatureGates.Replace"/>
    public static void InitializeFeatureGates(FeatureGateData[] gates) => FeatureGates.Replace(gates);

    /// <inheritdoc cref="FeatureGates.IsOpen"/>
    public static bool IsFeatureEnabled(
        IUserData userData,
        IDataManager dataManager,
        FeatureName featureName,
        bool skipEpisodeCheck = false
    ) => FeatureGates.IsOpen(userData, dataManager, featureName, skipEpisodeCheck);

    /// <inheritdoc cref="FeatureGates.RequiredEpisode"/>
    public static int GetFeatureRequiredEpisode(IUserData userData, IDataManager dataManager, FeatureName featureName) =>
        FeatureGates.RequiredEpisode(userData, dataManager, featureName);
}
