using Tessaro.Engine;

namespace Vantor;

/// <summary>Where the game's services are and how it is known there. One for each environment.</summary>
public sealed class EnvironmentConfiguration : DataAsset
{
    [Authored] private string _envName = "";
    [Authored] private string _bundleId = "";
    [Authored] private string _backendServiceUrl = "";
    [Authored] private string _backendServiceSecret = "";
    [Authored] private bool _appendClientVersion;
    [Authored] private bool _enhancedDebugView;
    [Authored] private string _assetsEndpoint = "";
    [Authored] private string _gameServiceId = "";
    [Authored] private string _googleOAuthClientID = "";
    [Authored] private string _facebookAppId = "";
    [Authored] private string _playfabTitleId = "";
    [Authored] private string _adMobAppId = "";
    [Authored] private string _supportEmailAddress = "";
    [Authored] private string _ironSourceKey = "";
    [Authored] private bool _ironSourceTrackNetwork;
    [Authored] private string _kochavaLogLevel = "";
    [Authored] private bool _isKochavaEnabled;
    [Authored] private bool _kochavaAdLimitTracking;
    [Authored] private string _kochavaAppGuid = "";

    public EnvironmentConfiguration()
    {
    }

    /// <summary>All services at one address, which the program started itself or was told.</summary>
    public EnvironmentConfiguration(string servicesUrl, BackendSecrets secrets)
    {
        _backendServiceUrl = _assetsEndpoint = servicesUrl;
        _backendServiceSecret = secrets.BackendServiceSecret;
    }

    public string EnvName => _envName;

    public string BundleId => _bundleId;

    public string BackendServiceUrl => _backendServiceUrl;

    /// <summary>Enciphered; only the client to the game server deciphers it.</summary>
    public string BackendServiceSecret => _backendServiceSecret;

    public bool AppendClientVersion => _appendClientVersion;

    public bool EnhancedDebugView => _enhancedDebugView;

    public string AssetsEndpoint => _assetsEndpoint;

    public string GameServiceId => _gameServiceId;

    public string GoogleOAuthClientID => _googleOAuthClientID;

    public string FacebookAppId => _facebookAppId;

    public string PlayfabTitleId => _playfabTitleId;

    public string AdMobAppId => _adMobAppId;

    public string SupportEmailAddress => _supportEmailAddress;

    public string IronSourceAppKey => _ironSourceKey;

    public bool IronSourceTrackNetwork => _ironSourceTrackNetwork;

    public string kochavaLogLevel => _kochavaLogLevel;

    public bool isKochavaEnabled => _isKochavaEnabled;

    public bool kochavaAdLimitTracking => _kochavaAdLimitTracking;

    public string kochavaAppGuid => _kochavaAppGuid;
}
