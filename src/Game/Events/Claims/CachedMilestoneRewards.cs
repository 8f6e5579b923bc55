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

/// <summary>One reward of an event as the game server tells it. Read from JSON by the fields' names.</summary>
public sealed class CachedEventReward
{
    public string currencyId = "";
    public string assetName = "";
    public string associatedSchemeCurrencyId = "";
    public string associatedSchemeCurrencyAssetName = "";
    public string rarityId = "";
    public double min;
    public double max;
    public string rewardType = "";
    public bool newTag;

    public bool isCard => rewardType == "VantorCurrency";

    public bool isCurrency => rewardType == "Currency";

    public bool isNew => newTag;

    /// <summary>It is of a kind that the game can show. The names become paths of pictures, so they must be plain.</summary>
    public static bool IsUsable(CachedEventReward? reward) =>
        reward is { currencyId: not null, assetName: not null, rarityId: not null } and ({ isCard: true } or { isCurrency: true })
        && ServerNames.IsPlain(reward.assetName)
        && ServerNames.IsPlain(reward.associatedSchemeCurrencyAssetName);
}
