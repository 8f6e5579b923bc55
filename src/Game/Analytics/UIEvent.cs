using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The player has opened, closed or pressed something. <see cref="UIEventTypes"/> has the names.</summary>
public sealed class UIEvent : TrackwellEvent
{
    public const string EVENT_NAME = "ui";
    public const int SOURCE_SIZE = 64;
    public const int SUBSOURCE_SIZE = 64;

    public UIEvent(string? eventType, string? source, string? subsource)
        : base(EVENT_NAME)
    {
        Add("name", eventType);
        Add("source", source, SOURCE_SIZE);
        Add("subsource", subsource, SUBSOURCE_SIZE);
    }

    public static void Send(string eventType, string? source, string? subsource) =>
        Trackwell.Instance.SendEvent(new UIEvent(eventType, source, subsource));
}

/// <summary>The names that a <see cref="UIEvent"/> can have.</summary>
public static class UIEventTypes
{
    public const string VIDEO_AD_WINDOW_OPENED = "videoAdWindowOpened";
    public const string VIDEO_AD_WINDOW_CLOSED = "videoAdWindowClosed";
    public const string VIDEO_AD_SKIPPED = "videoAdSkipped";
    public const string VIDEO_AD_STARTED = "videoAdStarted";
    public const string VIDEO_AD_COMPLETE = "videoAdComplete";
    public const string VIDEO_AD_TRASHED = "videoAdTrashed";
    public const string VIDEO_AD_UNAVAILABLE = "videoAdUnavailable";
    public const string VIDEO_AD_ERROR_CREDIT = "videoAdErrorCredit";
    public const string LEADERBOARD_REWARDED_OPENED = "leaderboardRewardedOpen";
    public const string LEADERBOARD_FRIENDS_OPENED = "leaderboardFriendsOpen";
    public const string LEADERBOARD_CLOSED = "leaderboardClose";
    public const string LEADERBOARD_REWARDED_POSITION = "leaderboardRewardedPosition";
    public const string LEADERBOARD_FRIENDS_POSITION = "leaderboardFriendsPosition";
    public const string LEADERBOARD_TIER = "leaderboardTier";
    public const string FACEBOOK_CONNECT = "facebookConnect";
    public const string FACEBOOK_CONNECT_ERROR = "facebookConnectError";
    public const string FACEBOOK_DISCONNECT = "facebookDisconnect";
    public const string TITLE_NEWS_OPENED = "newsOpenedWindow";
    public const string TITLE_NEWS_CLOSED = "newsClosedWindow";
    public const string TITLE_NEWS_LINK_CLICK = "newsLinkClicked";
}

/// <summary>The source that events about videos name.</summary>
public static class UIEventAdProviders
{
    public const string IronSource = "IronSource";
}

/// <summary>What a video was watched for.</summary>
public static class UIEventRewardTypes
{
    public const string CURRENCY = "currency";
    public const string MULTIPLIER = "multiplier";
    public const string OFFLINE_ADS_MULTIPLIER = "offlineAdsMultiplier";
}
