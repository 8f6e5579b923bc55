using System.Globalization;
using Tessaro.Core;
using Tessaro.Services.PlayerID;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Tells analytics who plays, and how far they are.</summary>
public sealed class VantorTrackwellUserData : ITrackwellUserData
{
    private Dictionary<string, object> stats = Unknown();
    private VantorUserData? userData;
    private IDataManager? dataManager;
    private string assetBundleVersion = "1";

    public void SetUserData(VantorUserData userData, string assetBundleVersion)
    {
        CodeStructureUtilities.EnforceNoNullParameters(userData, assetBundleVersion);
        this.userData = userData;
        this.assetBundleVersion = assetBundleVersion;
    }

    public void SetDataManager(IDataManager dataManager)
    {
        CodeStructureUtilities.EnforceNoNullParameters(dataManager);
        this.dataManager = dataManager;
    }

    public void Reset()
    {
        userData = null;
        dataManager = null;
        stats = Unknown();
    }

    /// <summary>An event may have happened before the player was known, so the player is named when it is sent.</summary>
    public void NamePlayer(Dictionary<string, object> eventData)
    {
        if (userData is not null && eventData.GetValueOrDefault("user") is Dictionary<string, object> user)
            user["id"] = userData.userID;
    }

    public Dictionary<string, object> GetUserStats()
    {
        stats["id"] = userData?.userID.ToString(CultureInfo.InvariantCulture) ?? PlayerID.GetPlayerID();
        stats["assetVersion"] = assetBundleVersion;
        if (userData is not null && dataManager is not null && dataManager.HasData<IContentData>(userData.contentId))
        {
            var saved = (ContentSavedData)userData.GetSavedData<IContentData>(userData.contentId, dataManager);
            stats["level"] = saved.currentSeasonIndex + 1;
            stats["levelVersion"] = saved.playthroughAmounts.ElementAtOrDefault(saved.currentSeasonIndex) + 1;
        }

        return stats;
    }

    private static Dictionary<string, object> Unknown() =>
        new()
        {
            ["id"] = PlayerID.GetPlayerID(),
            ["level"] = 1,
            ["levelVersion"] = 1,
            ["assetVersion"] = "1",
        };
}
