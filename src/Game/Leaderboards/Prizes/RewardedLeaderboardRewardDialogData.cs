using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RewardedLeaderboardRewardDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored("leaderboardRewardsLoc")]
    public LocalizableString LeaderboardRewardsLoc { get; private set; } = null!;

    /// <summary>{0} is the last place that wins something.</summary>
    [Authored("placeToEarnLoc")]
    public LocalizableString PlaceToEarnLoc { get; private set; } = null!;
}
