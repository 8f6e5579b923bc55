using Tessaro.Engine;

namespace Vantor;

/// <summary>What actions report of the currencies that they change.</summary>
public static class TrackwellActionUtil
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
            UpdateRewardDataForTrackwellBackEnd(currencyManager, line.amount, line.currencyId, rewards);
            currencyManager.AddCurrencyAmount(line.currencyId, line.amount);
        }
    }

    /// <summary>
    /// The same for the payout that a reward has reported. A crate has already credited and noted it. A card of a rarity has
    /// credited itself, and is only noted here.
    /// </summary>
    public static void Credit(
        ICurrencyManager currencyManager,
        IReward reward,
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
                UpdateRewardDataForTrackwellBackEnd(currencyManager, line.amount, line.currencyId, rewards);
    }

    /// <summary>The currency's amount; 0 where the player can't have it.</summary>
    public static double GetCurrencyBalance(ICurrencyManager currencyManager, string currencyId)
    {
        try
        {
            return currencyManager.GetCurrencyAmount(currencyId);
        }
        catch (CurrencyException)
        {
            return 0;
        }
    }

    /// <summary>Whether the player is about to get the first copy of a card.</summary>
    public static bool IsNewCardUnlock(ICurrencyManager currencyManager, string currencyId)
    {
        try
        {
            return currencyManager.GetCurrency(currencyId) is VantorCurrency { isUnlocked: false };
        }
        catch (CurrencyException e)
        {
            Log.Error($"Could not retrieve isNewCardUnlock information for Currency({currencyId}): {e.Message}");
            return false;
        }
    }

    /// <summary>Notes an amount that is about to be paid. Call it before the currency changes.</summary>
    public static void UpdateRewardDataForTrackwellBackEnd(
        ICurrencyManager currencyManager,
        double delta,
        string currencyId,
        Dictionary<string, CurrencyAnalyticsData>? rewards
    )
    {
        if (rewards is null)
            return;

        var isNew = IsNewCardUnlock(currencyManager, currencyId);
        if (rewards.TryGetValue(currencyId, out var noted))
        {
            noted.delta += delta;
            noted.currencyFinalAmount += delta;
            noted.isNew = isNew;
            rewards[currencyId] = noted;
        }
        else
        {
            rewards.Add(currencyId, new CurrencyAnalyticsData(delta, GetCurrencyBalance(currencyManager, currencyId), isNew));
        }
    }
}
