using Tessaro.Engine;

namespace Vantor;

/// <summary>What can be tuned about the game as a whole, and which of its features are open.</summary>
[Authored]
public sealed class VantorConfig : DataAsset
{
    [Authored]
    private string[] _ratingsDialogTriggerIds = [];

    /// <summary>After an absence of more seconds than this, the game shows the player what was earned.</summary>
    [Authored]
    public double idleStateTimePeriod { get; private set; } = 60;

    [Authored]
    public double secondsBeforeForcedSessionReset { get; private set; } = 360;

    [Authored]
    public double secondsBackgroundedBeforeSessionReset { get; private set; } = 30;

    /// <summary>The season and the scene in which the game asks whether it may send notifications.</summary>
    [Authored]
    public int notificationPermissionsEpisodeIndex { get; private set; }

    [Authored]
    public string notificationPermissionsPlotpointId { get; private set; } = "";

    /// <summary>For this long before an event's end, nothing can be bought for it.</summary>
    [Authored]
    public double secondsUntilDisableEventPremiumPurchase { get; private set; } = 30;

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
