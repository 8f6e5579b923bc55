using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RewardedLeaderboardRewardsSectionData : ViewDataTemplate
{
    public int elementsPerPage = 3;
    public bool enforceStaticPageIndexes = true;

    [Authored("noRewardsLoc")]
    public LocalizableString NoRewardsLoc { get; private set; } = null!;
}
