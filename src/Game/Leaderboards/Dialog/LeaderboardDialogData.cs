using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The leaderboard's dialog, and the colours and pictures that its other dialogs use as well.</summary>
[Authored]
public sealed class LeaderboardDialogData : ViewDataTemplate, IDialogViewData
{
    public int rewardedPageSize = 250;
    public LeaderboardTiersData leaderboardTiersData = null!;
    public LeaderboardRewardBracketsData leaderboardRewardBracketsData = null!;
    public LocalizableString headerFriendsLoc = null!;
    public LocalizableString inviteMessage = null!;
    public Picture eventIcon = null!;
    public Picture cashIcon = null!;

    /// <summary>Where avatars may be fetched from, beside the game's server.</summary>
    public List<string> avatarHosts = [];

    public Colour mainLeaderboardBackgroundColor = Colour.White;
    public Colour headerSelectedColor = Colour.White;
    public Colour headerDeselectedColor = Colour.White;
    public Colour listingBackgroundColor = Colour.White;
    public Colour playerNameLabelColor = Colour.White;
    public Colour playerRankingNumberColor = Colour.Parse("#7B5101");
    public Colour goldPlacementFontColor = Colour.Parse("#86551D");
    public Colour silverPlacementFontColor = Colour.Parse("#415657");
    public Colour bronzePlacementFontColor = Colour.Parse("#622E09");
    public Colour defaultPlacementFontColor = Colour.White;

    /// <summary>Null for a statistic that keeps the usual icon.</summary>
    public Picture? GetScoreIcon(string? statisticName) => statisticName == "CashEarned" ? cashIcon : null;
}
