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

    /// <summary>
    /// Whether a power that had so many points has reached something new, which the player can use already. The first season's
    /// fire tells by itself what its points bring.
    /// </summary>
    public static bool HasPowerRisen(this ScreenServices services, string category, double pointsBefore) =>
        !services.IsFirstSeason()
        && services.IsPowerInUse(category)
        && services.GetPowerInfo(category)?.HasRisenSince(pointsBefore) is true;

    /// <summary>The first season has neither free crates nor a stove.</summary>
    public static bool IsPowerInUse(this ScreenServices services, string category) =>
        category switch
        {
            // Nobody gets to the fair before they know the alley's free crates.
            VantorEconomy.CATEGORY_BEER_POWER => services.screenController.content
                is { vantorContentData.isEvent: true }
                    or { vantorContentSavedData.timerGachaEnabled: true },
            VantorEconomy.CATEGORY_CRYSTAL_POWER => services.IsFeatureEnabled(FeatureName.SellCards),
            _ => true,
        };

    /// <summary>How many points bring something new, and what.</summary>
    public static string DescribeNextLevel(this ScreenServices services, string category, PowerInfo power) =>
        services.viewDataManager.Get<CardUnlockModifierSectionData>().GetPower(category).DescribeNext(power, services);

    /// <summary>How many cards the fire gives at least.</summary>
    /// <param name="rewardIds">The eggs first, then the cards.</param>
    public static double LeastCards(this ScreenServices services, string[] rewardIds) => rewardIds.Skip(1).Sum(services.LeastOf);

    public static double LeastOf(this ScreenServices services, string rewardId) =>
        services.dataManager.GetData<IRangeRewardData>(rewardId).min;

    private static bool IsFirstSeason(this ScreenServices services) =>
        services.screenController.content
            is { vantorContentData.isEvent: false, vantorContentSavedData.totalSeasonsCompleted: 0 };
}
