namespace Vantor;

/// <summary>What the schemes on autopilot earn.</summary>
public static class AutomatedIncome
{
    /// <summary>In a running season.</summary>
    public static double PerSecond(IEnumerable<IBusiness> schemes) =>
        Amounts.Finite(
            schemes.Where(scheme => scheme.businessSavedData.isAutomated).Sum(scheme => scheme.payoutCurrencyPerSecond)
        );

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
