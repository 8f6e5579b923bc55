using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor;

/// <summary>One row of a leaderboard.</summary>
/// <param name="position">0 for the first place.</param>
/// <param name="statValue">The score as it is shown.</param>
/// <param name="statName">What the score counts. Empty on the ranked board.</param>
public sealed partial record LeaderboardEntryBase(
    bool isPlayer,
    int position,
    string displayName,
    string statValue,
    string avatarUrl,
    string statName
)
{
    private const int LongestName = 40;

    /// <summary>Strangers choose it, so it is cut to a length that a row can lay out, and to one line.</summary>
    public string displayName { get; } =
        string.Concat(Gaps().Replace(displayName, " ").Trim().EnumerateRunes().Take(LongestName));

    public long placement => position + 1L;

    public string placementText => placement.ToString(CultureInfo.InvariantCulture);

    /// <summary>Blanks and line breaks, and emoji with their joiners, which the font would draw as boxes.</summary>
    [GeneratedRegex(@"[\s\p{C}\p{So}\uFE0F]+")]
    private static partial Regex Gaps();
}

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
