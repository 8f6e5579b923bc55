namespace Vantor;

/// <summary>What the season's automated schemes earn, worked out from the player's save alone.</summary>
internal static class AutomatedIncome
{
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

    public static bool IsAutomated(string schemeId, IUserData userData, IDataManager dataManager) =>
        userData.GetSavedData<IBusinessData>(schemeId, dataManager) is BusinessSavedData { isAutomated: true };
}
