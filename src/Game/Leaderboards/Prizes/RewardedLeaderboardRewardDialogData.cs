using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RewardedLeaderboardRewardDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString leaderboardRewardsLoc = null!;

    /// <summary>{0} is the last place that wins something.</summary>
    public LocalizableString placeToEarnLoc = null!;
}
