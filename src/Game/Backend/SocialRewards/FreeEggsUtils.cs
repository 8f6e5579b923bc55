using Tessaro.Engine;

namespace Vantor;

/// <summary>The reward for following the game on its social pages.</summary>
public static class FreeEggsUtils
{
    /// <summary>Only if every page pays something that the game knows.</summary>
    public static bool AreFreeEggsAvailable(VantorRewardManager? rewardManager, IDataManager dataManager) =>
        rewardManager is not null
        && dataManager.GetAllData<SocialRewardData>() is { Length: > 0 } pages
        && pages.All(page => rewardManager.HasReward(page.rewardId));

    /// <summary>Opens the page. Who comes back from it for the first time is owed the reward.</summary>
    public static void Follow(SocialRewardData page, VantorUserData userData)
    {
        if (!Uri.TryCreate(page.url, UriKind.Absolute, out var address) || address.Scheme is not ("https" or "http"))
        {
            Log.Error($"\"{page.url}\" of {page.id} is no web page and isn't opened.");
            return;
        }

        if (!userData.GetSocialRewardClaimed(page.id))
            VantorPlayerPrefs.SetSocialRewardRequested(page.id);
        Stage.Current.Get<Device>().OpenPage(page.url);
    }
}
