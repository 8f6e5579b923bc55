namespace Vantor;

public static class Powers
{
    /// <summary>Where the fire, beer or crystal power stands. Null for payout and speed, which have no levels of their own.</summary>
    public static PowerInfo? GetPowerInfo(this ScreenServices services, string category)
    {
        if (services.screenController.content.currentSeason is not { } season)
            return null;

        var economy = services.economy;
        return category switch
        {
            Economy.CATEGORY_ASCENSION_POWER => economy.GetAscensionPowerInfo(
                season,
                category,
                season.seasonData.ascensionRewardId,
                applyModifiers: true
            ),
            VantorEconomy.CATEGORY_BEER_POWER => OfCurrency(CurrencyIds.Beer),
            VantorEconomy.CATEGORY_CRYSTAL_POWER => OfCurrency(CurrencyIds.Crystals),
            _ => null,
        };

        PowerInfo OfCurrency(string id) =>
            economy.GetCurrencyPowerInfo(season, category, id, rarityId: null, applyModifiers: true);
    }

    /// <summary>How many cards the fire gives at least.</summary>
    /// <param name="rewardIds">The eggs first, then the cards.</param>
    public static double LeastCards(this ScreenServices services, string[] rewardIds) => rewardIds.Skip(1).Sum(services.LeastOf);

    public static double LeastOf(this ScreenServices services, string rewardId) =>
        services.dataManager.GetData<IRangeRewardData>(rewardId).min;
}
