namespace Vantor;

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
