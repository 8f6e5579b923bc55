using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class RewardedLeaderboardRewardsSectionData : ViewDataTemplate
{
    public int elementsPerPage = 3;
    public bool enforceStaticPageIndexes = true;
}
