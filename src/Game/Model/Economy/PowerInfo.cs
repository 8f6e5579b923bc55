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

    public readonly float progressPercentage =>
        (float)((power - currentLevelPowerBase) / (nextLevelPowerTarget - currentLevelPowerBase));

    public readonly string progressDisplay => power >= nextLevelPowerTarget ? "MAX" : $"{power}/{nextLevelPowerTarget}";
}
