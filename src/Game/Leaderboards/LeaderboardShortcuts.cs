using Tessaro.Engine;

namespace Vantor;

/// <summary>What several of the leaderboard's classes do.</summary>
internal static class LeaderboardShortcuts
{
    public static string GetRunningEventId(this ScreenServices services) =>
        services.dataManager.GetData<VantorContentData>(services.userData.contentId).vantorEventId;

    /// <param name="details">Follows the event's id in the source.</param>
    public static void SendLeaderboardEvent(this ScreenServices services, string name, string details = "") =>
        UIEvent.Send(name, $"_{services.GetRunningEventId()}{details}", "_event");

    /// <summary>Listens for one answer only, and no longer than the asker lives.</summary>
    /// <param name="version">Null for the newest.</param>
    public static void FetchFriends(
        this PlayFabService hosted,
        Lifetime asker,
        string statistic,
        int? version,
        Action<IReadOnlyList<HostedLeaderboardEntry>> onRows,
        Action<HostedBackendError> onError
    )
    {
        var waiting = asker.Nested();
        waiting.Follow(hosted, nameof(hosted.onLeaderboardResults), Once(onRows));
        waiting.Follow(hosted, nameof(hosted.onLeaderboardError), Once(onError));
        hosted.GetFacebookFriendLeaderboard(statistic, version);

        Action<T> Once<T>(Action<T> handler) =>
            answer =>
            {
                waiting.End();
                handler(answer);
            };
    }

    /// <summary>Brings a row to the top of a list, in place of any scroll that is under way.</summary>
    public static void ScrollToRow(this CustomScroller scroller, Transform row)
    {
        scroller.CancelAutoScroll();
        scroller.AutoScrollTo(
            row,
            new AutoScrollParameters(AutoScrollAlignment.TargetAlongMaximum, lockOnStart: false, unlockOnEnd: false)
        );
    }
}
