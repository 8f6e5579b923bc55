using Tessaro.Engine;

namespace Vantor;

/// <summary>One step of the staircase of tiers.</summary>
public sealed class TierBarView : Component
{
    [Authored]
    private Sprite icon = null!;

    [Authored]
    private Sprite barTab = null!;

    [Authored]
    private Sprite barBody = null!;

    [Authored]
    private Label tierName = null!;

    [Authored]
    private Label tierRomanInterval = null!;

    public void Show(LeaderboardTiersData.LeaderboardTierRankInfo tier) =>
        (icon.Picture, tierName.Text, tierRomanInterval.Text) = (tier.tierSprite, tier.tierName, tier.tierRomanInterval);

    public void Tint((Colour Tab, Colour Body) colours) => (barTab.Colour, barBody.Colour) = colours;
}
