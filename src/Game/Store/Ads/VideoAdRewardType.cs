namespace Vantor;

/// <summary>What the player gets for watching a video.</summary>
public enum VideoAdRewardType
{
    Currency = 0,

    /// <summary>Time with a higher income.</summary>
    Multiplier = 1,

    /// <summary>More of what was earned while the player was away.</summary>
    OfflineMultiplier = 2,
}
