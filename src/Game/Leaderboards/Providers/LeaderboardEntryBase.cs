using System.Globalization;

namespace Vantor;

/// <summary>One row of a leaderboard.</summary>
/// <param name="position">0 for the first place.</param>
/// <param name="statValue">The score as it is shown.</param>
/// <param name="statName">What the score counts. Empty on the ranked board.</param>
public sealed record LeaderboardEntryBase(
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
        string.Concat(displayName.EnumerateRunes().Where(letter => !System.Text.Rune.IsControl(letter)).Take(LongestName));

    public long placement => position + 1L;

    public string placementText => placement.ToString(CultureInfo.InvariantCulture);
}
