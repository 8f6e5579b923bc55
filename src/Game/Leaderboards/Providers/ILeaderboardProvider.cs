namespace Vantor;

/// <summary>A source of leaderboard rows.</summary>
public interface ILeaderboardProvider
{
    const int AroundThePlayer = -1;

    /// <summary>After this, no answer reaches the caller.</summary>
    void Cleanup();

    /// <summary>Ends in exactly one of the two callbacks.</summary>
    /// <param name="position">The middle of the page, or <see cref="AroundThePlayer"/>.</param>
    void FetchLeaderboardList(
        Action<List<LeaderboardEntryBase>> onLeaderboardDataReady,
        Action onLeaderboardDataError,
        int position
    );
}
