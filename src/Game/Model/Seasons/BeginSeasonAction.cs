namespace Vantor;

/// <summary>Gives the player the money that the season begins with.</summary>
public struct BeginSeasonAction(
    IContent content,
    ISeason season,
    ICurrencyManager currencyManager,
    IDifficultyManager difficultyManager,
    ITimerService timerService
) : IAction
{
    public string seasonId = season.seasonData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        var data = season.seasonData;
        var increments = content.contentData.requirementIncrements.currencyForPurchase;
        currencyManager.SetCurrencyAmount(
            data.startCurrencyId,
            difficultyManager.Get(increments, data.startCurrencyAmount, 0, content.contentData.incrementMode)
        );
        season.seasonSavedData.BeginSeason();
    }
}
