using Tessaro.Engine;

namespace Vantor;

/// <summary>What actions report of the currencies that they change.</summary>
public static class TrackwellActionUtil
{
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
