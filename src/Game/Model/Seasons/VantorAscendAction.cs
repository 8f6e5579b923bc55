namespace Vantor;

/// <summary>
/// Ends a season of the game: pays for the power reached in it, tells of the payout while everything is still there, and
/// starts everything over.
/// </summary>
public sealed class VantorAscendAction(
    ITimerService timerService, VantorContent content, ISeason season, ICurrencyManager currencyManager, IEconomy economy,
    AscensionRewardData ascensionRewardData, IRewardManager rewardManager, VantorUserData userData) : IAction
{
    public string contentId = content.contentData.id;
    public string seasonId = season.seasonData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    public event OnAscendResponseHandler? onAscendResponse;

    public void ConnectExposer(OnAscendResponseHandler handler) => onAscendResponse += handler;

    public void Do()
    {
        var paid = Pay(); // whether anybody listens or not
        onAscendResponse?.Invoke(new(paid));

        foreach (var scheme in season.businesses) scheme.businessSavedData.Ascend();
        content.vantorContentSavedData.SetLastPurchasableCardsRefreshTime(0);
        content.vantorContentSavedData.IncrementTotalSeasonsCompleted();
        userData.ClearAllViewedPlotpoints();
        content.contentSavedData.IncrementPlaythrough(content.contentData);
        season.seasonSavedData.Ascend();
        season.FireAscend();
    }

    private RewardResult[] Pay()
    {
        var paid = new List<RewardResult>();
        var claimed = GetRewards(ascensionRewardData.GetRewardIds(economy.GetAscensionPower(season, true)));
        for (var i = 0; i < claimed.Count; i++)
            (claimed[i] as IVantorReward)?.Claim(Credit, timestamp * (VantorRandomizer.SEED_MODIFIER + i));

        return [.. paid];

        void Credit(RewardResult[] results)
        {
            TrackwellActionUtil.Credit(currencyManager, results, rewards);
            paid.AddRange(results);
        }
    }

    /// <summary>All of them are looked up before the first is paid.</summary>
    private List<IReward> GetRewards(string[] rewardIds)
    {
        var found = rewardIds.Select(rewardManager.GetReward).ToList();
        foreach (var cards in found.OfType<TypeRarityCurrencyReward>())
            cards.ApplyCurrencyFilter(ascensionRewardData.availableCurrencyIds, ascensionRewardData.allowAsRewardWhenUnowned);
        return found;
    }
}
