using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class LeaderboardListingViewData : ViewDataTemplate
{
    public Picture goldFrameSprite = null!;
    public Picture silverFrameSprite = null!;
    public Picture bronzeFrameSprite = null!;
    public Picture othersBGSprite = null!;
    public Picture playerBGSprite = null!;
}
