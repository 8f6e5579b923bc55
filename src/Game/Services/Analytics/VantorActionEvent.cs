namespace Vantor;

/// <summary>The game has come to a point that is worth knowing about.</summary>
public sealed class VantorActionEvent : VantorTrackwellEvent
{
    public const string APP_INITIALIZED = "appInitialized";
    public const string ASSET_DOWNLOAD_START = "assetDownloadStart";
    public const string ASSET_DOWNLOAD_COMPLETE = "assetDownloadComplete";
    public const string USER_DATA_LOADED = "userDataLoaded";
    public const string ASSET_DATA_LOADED = "assetDataLoaded";
    public const string ATT_ALLOWED = "attAllowed";
    public const string ATT_DENIED = "attDenied";
    public const string CONTENT_SWITCH = "contentSwitch";

    public VantorActionEvent(string? actionName, string? source)
        : base("action")
    {
        Add("name", actionName, 64);
        Add("source", source, 64);
    }
}
