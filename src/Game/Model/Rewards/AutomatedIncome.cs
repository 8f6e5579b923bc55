namespace Vantor;

/// <summary>What the schemes on autopilot earn.</summary>
public static class AutomatedIncome
{
    /// <summary>In seconds. Beyond it, single payments make no difference.</summary>
    private const double LongestExact = 24 * 3600;

    /// <summary>In a running season.</summary>
    public static double PerSecond(IEnumerable<IBusiness> schemes) =>
        Amounts.Finite(
            schemes.Where(scheme => scheme.businessSavedData.isAutomated).Sum(scheme => scheme.payoutCurrencyPerSecond)
        );

    /// <summary>Schemes pay at the end of a cycle, so a slow one can keep the player waiting for longer than the income suggests.</summary>
    /// <returns>Infinity for a season without autopilots.</returns>
    public static double SecondsToEarn(double amount, IEnumerable<IBusiness> schemes, DateTime now)
    {
        var working = schemes.Where(scheme => scheme.businessSavedData.isAutomated).ToArray();
        if (working is [])
            return double.PositiveInfinity;

        var (tooEarly, enough) = (0d, amount / PerSecond(working) + working.Max(scheme => scheme.speed));
        while (enough - tooEarly > 0.1 && enough < LongestExact)
        {
            var middle = (tooEarly + enough) / 2;
            (tooEarly, enough) = EarnedBy(middle) < amount ? (middle, enough) : (tooEarly, middle);
        }

        return enough;

        double EarnedBy(double seconds) =>
            working.Sum(scheme => scheme.payoutCurrencyPerSecond * scheme.speed * PaymentsBy(scheme, seconds));

        double PaymentsBy(IBusiness scheme, double seconds) =>
            Math.Floor((now.AddSeconds(seconds) - scheme.businessSavedData.startProducingTime).TotalSeconds / scheme.speed);
    }

    /// <summary>Worked out from the player's save alone, for when no season runs.</summary>
    public static double PerSecond(IUserData userData, IDataManager dataManager, IEconomy economy)
    {
        if (CurrentSeason(userData, dataManager) is not { } season)
            return 0;

        return season
            .businessSeasonDatas.Select(entry => entry.businessId)
            .Where(scheme => IsAutomated(scheme, userData, dataManager))
            .Sum(scheme => economy.GetPayout(season.id, scheme, true) / economy.GetSpeed(season.id, scheme, true));
    }

    /// <summary>None after the last season, and while the season's file isn't loaded.</summary>
    public static ISeasonData? CurrentSeason(IUserData userData, IDataManager dataManager)
    {
        var content = dataManager.GetData<IContentData>(userData.contentId);
        var saved = (ContentSavedData)userData.GetSavedData<IContentData>(content.id, dataManager);
        var seasonId = content.GetSeasonDataId(saved.currentSeasonIndex, saved);
        return seasonId is not null && dataManager.HasData<ISeasonData>(seasonId)
            ? dataManager.GetData<ISeasonData>(seasonId)
            : null;
    }

    private static bool IsAutomated(string schemeId, IUserData userData, IDataManager dataManager) =>
        userData.GetSavedData<IBusinessData>(schemeId, dataManager) is BusinessSavedData { isAutomated: true };
}
