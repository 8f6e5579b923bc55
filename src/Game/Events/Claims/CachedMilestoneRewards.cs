namespace Vantor;

/// <summary>What the player can still claim of an event, as the game server tells it. Read from JSON by the fields' names.</summary>
public sealed class CachedMilestoneRewards
{
    public bool eventEnded;
    public string contentId = "";
    public string dataVersion = "";
    public int mainMilestoneAmount;

    /// <summary>How many milestones are reached. The player has won this many of the rewards, from the first on.</summary>
    public int milestone;
    public List<CachedEventReward> rewards = [];
}
