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

    /// <summary>Several pages can be opened before the player is back: a browser may come up beside the game, or not at all.</summary>
    private static string[] OwedIds =>
        VantorPlayerPrefs.GetSocialRewardRequested().Split(';', StringSplitOptions.RemoveEmptyEntries);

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
            SetOwed([.. OwedIds.Except([page.id]), page.id]);
        Stage.Current.Get<Device>().OpenPage(url);
    }

    /// <summary>A page that was opened, unless its reward has been claimed since, perhaps on another device.</summary>
    public static SocialRewardData? FindOwed(IDataManager dataManager, VantorUserData userData) =>
        dataManager
            .GetAllData<SocialRewardData>()
            .FirstOrDefault(page => OwedIds.Contains(page.id) && !userData.GetSocialRewardClaimed(page.id));

    public static void ForgetOwed(string id) => SetOwed(OwedIds.Except([id]));

    /// <summary>Empty for a reward that isn't a plain amount.</summary>
    public static string GetLeastAmount(SocialRewardData page, VantorRewardManager rewardManager) =>
        rewardManager.GetReward(page.rewardId).rewardData is IRangeRewardData range
            ? range.min.ToString(CultureInfo.InvariantCulture)
            : "";

    private static void SetOwed(IEnumerable<string> ids) => VantorPlayerPrefs.SetSocialRewardRequested(string.Join(';', ids));
}
