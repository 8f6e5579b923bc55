using Tessaro.Engine;

namespace Vantor;

/// <summary>The player's own row with what the player bar shows beside it.</summary>
public sealed class LeaderboardEntryExtended(LeaderboardEntryBase entry)
{
    public LeaderboardEntryBase LeaderboardEntryBase { get; } = entry;

    /// <summary>Empty where the place is in no bracket.</summary>
    public string bracketId { get; init; } = "";

    public Picture? playerAvatarIcon { get; set; }

    public Picture? scoreIcon { get; init; }

    public Picture? playerRewardsIcon { get; init; }

    /// <summary>How many tiers the player would move if the event ended now. Below 0 for a drop.</summary>
    public long tiersToMove { get; set; }
}
