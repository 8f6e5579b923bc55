using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The player's own row below a list, and where it would take them.</summary>
public sealed class LeaderboardPlayerBar : Component
{
    /// <summary>Between the score and the right end of the bar: room for the prize and the arrow, where there are any.</summary>
    private const float GapWithPrize = 146;
    private const float GapWithoutPrize = 22;

    [Authored]
    private Label playerRankLabel = null!;

    [Authored]
    private Label playerNameLabel = null!;

    [Authored]
    private Transform score = null!;

    [Authored]
    private Label playerScoreLabel = null!;

    [Authored]
    private Sprite scoreIcon = null!;

    [Authored]
    private Sprite playerRewardsIcon = null!;

    [Authored]
    private Sprite rankMovementArrow = null!;

    [Authored]
    private Label rankMovementAmount = null!;

    [Authored]
    public TzoButton playerBarOverlayButton { get; private set; } = null!;

    [Authored]
    public LeaderboardAvatarView avatar { get; private set; } = null!;

    /// <param name="own">Null hides the bar.</param>
    public void Show(LeaderboardEntryExtended? own)
    {
        Object.IsActiveSelf = own is not null;
        if (own is null)
            return;

        playerRankLabel.Text = own.LeaderboardEntryBase.placementText;
        playerNameLabel.Text = own.LeaderboardEntryBase.displayName;
        playerScoreLabel.Text = own.LeaderboardEntryBase.statValue;
        avatar.Show(own.playerAvatarIcon);
        scoreIcon.Picture = own.scoreIcon ?? scoreIcon.Picture;
        playerRewardsIcon.Picture = own.playerRewardsIcon;
        playerRewardsIcon.Object.IsActiveSelf = own.playerRewardsIcon is not null;
        score.Offset = score.Offset with { X = own.playerRewardsIcon is null ? -GapWithoutPrize : -GapWithPrize };
        rankMovementArrow.Object.IsActiveSelf = rankMovementAmount.Object.IsActiveSelf = own.tiersToMove != 0;
        rankMovementArrow.Transform.Turn = own.tiersToMove < 0 ? 180 : 0;
        rankMovementAmount.Text = own.tiersToMove.ToString("0;0", CultureInfo.InvariantCulture);
    }
}
