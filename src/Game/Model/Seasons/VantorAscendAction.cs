namespace Vantor;

public delegate void OnAscendResponseHandler(AscendResponsePayload payload);

/// <summary>
/// Ends a season of the game: pays for the power reached in it, tells of the payout while everything is still there, and
/// starts everything over.
/// </summary>
public struct VantorAscendAction(
    ITimerService timerService,
    IContent content,
    ISeason season,
    ICurrencyManager currencyManager,
    IEconomy economy,
    AscensionRewardData ascensionRewardData,
    IRewardManager rewardManager,
    VantorUserData userData
) : IAction
{
    public string contentId = content.contentData.id;
    public string seasonId = season.seasonData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    public event OnAscendResponseHandler? onAscendResponse;

    /// <summary>The queue doesn't wait for it all the same: the next season begins at once.</summary>
    public readonly bool requiresResponse => true;

    public void ConnectExposer(OnAscendResponseHandler handler) => onAscendResponse += handler;

    public readonly void Do()
    {
        var saved =
            content.contentSavedData as VantorContentSavedData
            ?? throw new InvalidCastException("Your content data is not an Vantor content.");
        var paid = Pay(); // whether anybody listens or not
        onAscendResponse?.Invoke(new(paid));

        foreach (var scheme in season.businesses)
            scheme.businessSavedData.Ascend();
        saved.SetLastPurchasableCardsRefreshTime(0);
        saved.IncrementTotalSeasonsCompleted();
        userData.ClearAllViewedPlotpoints();
        saved.IncrementPlaythrough(content.contentData);
        season.seasonSavedData.Ascend();
        season.FireAscend();
    }

    /// <summary>Cards of a rarity are limited to those that the season may pay.</summary>
    public readonly List<IReward> GetRewards(string[] rewardIdList, bool allowAsRewardWhenUnowned)
    {
        var found = rewardIdList.Select(rewardManager.GetReward).ToList();
        foreach (var cards in found.OfType<TypeRarityCurrencyReward>())
            cards.ApplyCurrencyFilter(ascensionRewardData.availableCurrencyIds, allowAsRewardWhenUnowned);
        return found;
    }

    /// <summary>All rewards are looked up before the first is paid.</summary>
    private readonly RewardResult[] Pay()
    {
        var (currencies, noted, paid) = (currencyManager, rewards, new List<RewardResult>());
        var claimed = GetRewards(
            ascensionRewardData.GetRewardIds(economy.GetAscensionPower(season, true)),
            ascensionRewardData.allowAsRewardWhenUnowned
        );
        var seasons = ((VantorContentSavedData)content.contentSavedData).totalSeasonsCompleted;
        var seed = VantorRandomizer.SeedOf(userData.seedToken, $"fire {seasons}", timestamp);
        for (var i = 0; i < claimed.Count; i++)
        {
            var reward = claimed[i];
            (reward as IVantorReward)?.Claim(Credit, seed * (VantorRandomizer.SEED_MODIFIER + i));

            void Credit(RewardResult[] results)
            {
                paid.AddRange(results);
                Payouts.Credit(currencies, reward, results, noted);
            }
        }

        return [.. paid];
    }
}

/// <summary>Ends a season: pays for the power reached in it and starts everything over.</summary>
public struct AscendAction(
    AscensionRewardData ascensionRewardData,
    IContent content,
    ISeason season,
    IRewardManager rewardManager,
    IEconomy economy,
    ITimerService timerService
) : IAction
{
    public string contentId = content.contentData.id;
    public string seasonId = season.seasonData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        foreach (var rewardId in ascensionRewardData.GetRewardIds(economy.GetAscensionPower(season, true)))
            rewardManager.ClaimReward(rewardId);

        foreach (var scheme in season.businesses)
            scheme.businessSavedData.Ascend();
        content.contentSavedData.IncrementPlaythrough(content.contentData);
        season.seasonSavedData.Ascend();
        season.FireAscend();
    }
}

public struct AscendResponsePayload(RewardResult[] rewards)
{
    public RewardResult[] rewards = rewards;
}
