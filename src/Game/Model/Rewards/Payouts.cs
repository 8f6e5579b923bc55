namespace Vantor;

/// <summary>Pays the player, and notes in the action what was paid.</summary>
public static class Payouts
{
    /// <summary>Adds a payout to what the player holds, and notes each line of it.</summary>
    public static void Credit(
        ICurrencyManager currencyManager,
        IEnumerable<RewardResult> payout,
        Dictionary<string, CurrencyAnalyticsData> rewards
    )
    {
        foreach (var line in payout)
        {
            TrackwellActionUtil.UpdateRewardDataForTrackwellBackEnd(currencyManager, line.amount, line.currencyId, rewards);
            currencyManager.AddCurrencyAmount(line.currencyId, line.amount);
        }
    }

    /// <summary>
    /// The same for the payout that a reward has reported. A crate has already credited and noted it. A card of a rarity has
    /// credited itself, and is only noted here.
    /// </summary>
    /// <param name="reward">Null if no reward has reported it, as for what was drawn from a crate before.</param>
    public static void Credit(
        ICurrencyManager currencyManager,
        IReward? reward,
        RewardResult[] payout,
        Dictionary<string, CurrencyAnalyticsData> rewards
    )
    {
        if (reward is VantorGachaReward)
            return;

        if (reward is not TypeRarityCurrencyReward)
            Credit(currencyManager, payout, rewards);
        else
            foreach (var line in payout)
                TrackwellActionUtil.UpdateRewardDataForTrackwellBackEnd(currencyManager, line.amount, line.currencyId, rewards);
    }
}
