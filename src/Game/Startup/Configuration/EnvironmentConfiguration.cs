using Tessaro.Engine;

namespace Vantor;

/// <summary>Where the game's services are and how it is known there. One for each environment.</summary>
[Authored]
public sealed class EnvironmentConfiguration : DataAsset
{
    [Authored]
    private string envName = "";

    [Authored]
    private string bundleId = "";

    [Authored]
    private string backendServiceUrl = "";

    [Authored]
    private string backendServiceSecret = "";

    [Authored]
    private bool appendClientVersion;

    [Authored]
    private bool enhancedDebugView;

    [Authored]
    private string assetsEndpoint = "";

    [Authored]
    private string gameServiceId = "";

    [Authored]
    private string googleOAuthClientID = "";

    [Authored]
    private string facebookAppId = "";

    [Authored]
    private string playfabTitleId = "";

    [Authored]
    private string adMobAppId = "";

    [Authored]
    private string supportEmailAddress = "";

    [Authored]
    private string ironSourceKey = "";

    [Authored]
    private bool ironSourceTrackNetwork;

    [Authored]
    private string _kochavaLogLevel = "";

    [Authored]
    private bool _isKochavaEnabled;

    [Authored]
    private bool _kochavaAdLimitTracking;

    [Authored]
    private string _kochavaAppGuid = "";

    public EnvironmentConfiguration() { }

    /// <summary>All services at one address, which the program started itself or was told.</summary>
    public EnvironmentConfiguration(string servicesUrl, BackendSecrets secrets)
    {
        backendServiceUrl = assetsEndpoint = servicesUrl;
        backendServiceSecret = secrets.BackendServiceSecret;
    }

    public string EnvName => envName;

    public string BundleId => bundleId;

    public string BackendServiceUrl => backendServiceUrl;

    /// <summary>Enciphered; only the client to the game server deciphers it.</summary>
    public string BackendServiceSecret => backendServiceSecret;

    public bool AppendClientVersion => appendClientVersion;

    public bool EnhancedDebugView => enhancedDebugView;

    public string AssetsEndpoint => assetsEndpoint;

    public string GameServiceId => gameServiceId;

    public string GoogleOAuthClientID => googleOAuthClientID;

    public string FacebookAppId => facebookAppId;

    public string PlayfabTitleId => playfabTitleId;

    public string AdMobAppId => adMobAppId;

    public string SupportEmailAddress => supportEmailAddress;

    public string IronSourceAppKey => ironSourceKey;

    public bool IronSourceTrackNetwork => ironSourceTrackNetwork;

    public string kochavaLogLevel => _kochavaLogLevel;

    public bool isKochavaEnabled => _isKochavaEnabled;

    public bool kochavaAdLimitTracking => _kochavaAdLimitTracking;

    public string kochavaAppGuid => _kochavaAppGuid;

    /// <summary>This environment with all its services at one address.</summary>
    public EnvironmentConfiguration At(string servicesUrl, BackendSecrets secrets)
    {
        var placed = Clone<EnvironmentConfiguration>();
        placed.backendServiceUrl = placed.assetsEndpoint = servicesUrl;
        placed.backendServiceSecret = secrets.BackendServiceSecret;
        return placed;
    }
}
