namespace Vantor;

/// <summary>How far a power has come towards its next level.</summary>
public struct PowerInfo
{
    public double power;
    public int level;

    /// <summary>The power at which the current level began.</summary>
    public double currentLevelPowerBase;

    /// <summary>The power at which the next level begins.</summary>
    public double nextLevelPowerTarget;

    public double bonus;
    public double nextLevelBonus;
    public string[] rewardIdsCurrent;
    public string[] rewardIdsNext;

    /// <summary>1 where no level follows.</summary>
    public readonly float progressPercentage =>
        nextLevelPowerTarget > currentLevelPowerBase
            ? (float)((power - currentLevelPowerBase) / (nextLevelPowerTarget - currentLevelPowerBase))
            : 1;

    public readonly string progressDisplay => power >= nextLevelPowerTarget ? "MAX" : $"{power}/{nextLevelPowerTarget}";
}
