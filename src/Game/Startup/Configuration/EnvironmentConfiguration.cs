using Tessaro.Engine;

namespace Vantor;

/// <summary>Where the game's services are and how it is known there. One for each environment.</summary>
[Authored]
public sealed class EnvironmentConfiguration : DataAsset
{
    public EnvironmentConfiguration() { }

    /// <summary>All services at one address, which the program started itself or was told.</summary>
    public EnvironmentConfiguration(string servicesUrl, BackendSecrets secrets)
    {
        BackendServiceUrl = AssetsEndpoint = servicesUrl;
        BackendServiceSecret = secrets.BackendServiceSecret;
    }

    [Authored]
    public string EnvName { get; private set; } = "";

    [Authored]
    public string BundleId { get; private set; } = "";

    [Authored]
    public string BackendServiceUrl { get; private set; } = "";

    /// <summary>Enciphered; only the client to the game server deciphers it.</summary>
    [Authored]
    public string BackendServiceSecret { get; private set; } = "";

    [Authored]
    public bool AppendClientVersion { get; private set; }

    [Authored]
    public bool EnhancedDebugView { get; private set; }

    [Authored]
    public string AssetsEndpoint { get; private set; } = "";

    [Authored]
    public string GameServiceId { get; private set; } = "";

    [Authored]
    public string GoogleOAuthClientID { get; private set; } = "";

    [Authored]
    public string FacebookAppId { get; private set; } = "";

    [Authored]
    public string PlayfabTitleId { get; private set; } = "";

    [Authored]
    public string AdMobAppId { get; private set; } = "";

    [Authored]
    public string SupportEmailAddress { get; private set; } = "";

    [Authored("ironSourceKey")]
    public string IronSourceAppKey { get; private set; } = "";

    [Authored]
    public bool IronSourceTrackNetwork { get; private set; }

    [Authored]
    public string kochavaLogLevel { get; private set; } = "";

    [Authored]
    public bool isKochavaEnabled { get; private set; }

    [Authored]
    public bool kochavaAdLimitTracking { get; private set; }

    [Authored]
    public string kochavaAppGuid { get; private set; } = "";

    /// <summary>This environment with all its services at one address.</summary>
    public EnvironmentConfiguration At(string servicesUrl, BackendSecrets secrets)
    {
        var placed = Clone<EnvironmentConfiguration>();
        placed.BackendServiceUrl = placed.AssetsEndpoint = servicesUrl;
        placed.BackendServiceSecret = secrets.BackendServiceSecret;
        return placed;
    }
}
