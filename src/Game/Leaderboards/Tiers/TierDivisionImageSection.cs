using Tessaro.Engine;
using static Vantor.RewardedLeaderboardTierDivisionDialog;

namespace Vantor;

/// <summary>The badge of the player's tier, falling onto a drum that bears its name.</summary>
public sealed class TierDivisionImageSection : GenericDialogSectionBase
{
    private const float RaysAfterDrop = 0.4f;

    [Authored]
    private Sprite panel = null!;

    [Authored]
    private Sprite rays = null!;

    [Authored]
    private Sprite tierIcon = null!;

    [Authored]
    private Sprite tierJumpArrow = null!;

    [Authored]
    private Label text = null!;

    public void Init(
        RewardedLeaderboardTierDivisionData data,
        LeaderboardTierAssets? tier,
        string tierName,
        Colour panelTint,
        TierJumpArrow arrow
    )
    {
        panel.Colour = panelTint;
        text.Text = tierName;
        tierIcon.Picture = tier?.tierIconSprite ?? tierIcon.Picture;
        tierJumpArrow.Object.IsActiveSelf = arrow is not TierJumpArrow.None;
        tierJumpArrow.Picture = arrow is TierJumpArrow.Down ? data.TierFallDownArrow : data.TierJumpUpArrow;
        if (arrow is TierJumpArrow.Down)
            (rays.Grey, rays.Alpha) = (1, RaysAfterDrop);
    }
}
