namespace Vantor;

public static class ContentSavedDataLookup
{
    /// <summary>What the running content remembers of the player.</summary>
    public static VantorContentSavedData? FindContentSavedData(this IUserData userData, IDataManager dataManager) =>
        userData.GetSavedData<IContentData>(userData.contentId, dataManager) as VantorContentSavedData;
}
