using Tessaro.Engine;

namespace Vantor;

/// <summary>The banner and the prize picture of a range of places.</summary>
[Authored]
public sealed class LeaderboardRewardBracketsAssets
{
    public string rewardBracketId = "";
    public Picture rewardBracketPlateSprite = null!;
    public Picture rewardBracketRewardSprite = null!;
    public Colour rewardBracketTextColor = Colour.White;
}
