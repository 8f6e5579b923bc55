namespace Vantor;

/// <summary>What the player can still claim of an event, as the game server tells it. Read from JSON by the fields' names.</summary>
public sealed class CachedMilestoneRewards
{
    public bool eventEnded;
    public string contentId = "";
    public string dataVersion = "";
    public int mainMilestoneAmount;

    /// <summary>How many milestones are reached: as many of the first rewards are the player's.</summary>
    public int milestone;
    public List<CachedEventReward> rewards = [];
}
