using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The reward for following the game on its social pages.</summary>
public static class FreeEggsUtils
{
    /// <summary>An address that starts like this is a page of the game's own server.</summary>
    private const string OwnPages = "/pages/";

    /// <summary>What a page's <c>image</c> can be. Icons, buttons and thanks stand in this order.</summary>
    public static IReadOnlyList<string> Networks { get; } = ["facebook", "instagram", "twitter"];

    /// <summary>-1 for an unknown network.</summary>
    public static int IndexOf(string network) => Networks.ToList().IndexOf(network);

    /// <summary>Only if every page pays something that the game knows.</summary>
    public static bool AreFreeEggsAvailable(VantorRewardManager? rewardManager, IDataManager dataManager) =>
        rewardManager is not null
        && dataManager.GetAllData<SocialRewardData>() is { Length: > 0 } pages
        && pages.All(page => rewardManager.HasReward(page.rewardId));

    /// <summary>Opens the page. A player who comes back from it for the first time is owed the reward.</summary>
    public static void Follow(SocialRewardData page, VantorUserData userData)
    {
        var url = page.url.StartsWith(OwnPages, StringComparison.Ordinal)
            ? Stage.Current.Get<InfoPages>().Server + page.url[1..]
            : page.url;
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("https" or "http"))
        {
            Log.Error($"\"{page.url}\" of {page.id} is no web page and isn't opened.");
            return;
        }

        if (!userData.GetSocialRewardClaimed(page.id))
            VantorPlayerPrefs.SetSocialRewardRequested(page.id);
        Stage.Current.Get<Device>().OpenPage(url);
    }

    /// <summary>The page that was opened last, unless its reward has been claimed since, perhaps on another device.</summary>
    public static SocialRewardData? FindOwed(IDataManager dataManager, VantorUserData userData)
    {
        var id = VantorPlayerPrefs.GetSocialRewardRequested();
        return dataManager
            .GetAllData<SocialRewardData>()
            .FirstOrDefault(page => page.id == id && !userData.GetSocialRewardClaimed(id));
    }

    /// <summary>Empty for a reward that isn't a plain amount.</summary>
    public static string GetLeastAmount(SocialRewardData page, VantorRewardManager rewardManager) =>
        rewardManager.GetReward(page.rewardId).rewardData is IRangeRewardData range
            ? range.min.ToString(CultureInfo.InvariantCulture)
            : "";
}
