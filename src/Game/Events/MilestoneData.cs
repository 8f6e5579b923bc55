namespace Vantor;

public sealed class MilestoneData
{
    /// <summary>What this milestone alone asks for.</summary>
    public double amount { get; set; } = -1;

    public string rewardId { get; set; } = "";

    public bool newTag { get; set; }
}
