using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The player's own row below a list, and where it would take them.</summary>
public sealed class LeaderboardPlayerBar : Component
{
    [Authored]
    private SceneObject details = null!;

    [Authored]
    private Label playerRankLabel = null!;

    [Authored]
    private Label playerNameLabel = null!;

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

    /// <param name="own">Null leaves the bar empty.</param>
    public void Show(LeaderboardEntryExtended? own)
    {
        details.IsActiveSelf = own is not null;
        if (own is null)
            return;

        playerRankLabel.Text = own.LeaderboardEntryBase.placementText;
        playerNameLabel.Text = own.LeaderboardEntryBase.displayName;
        playerScoreLabel.Text = own.LeaderboardEntryBase.statValue;
        avatar.Show(own.playerAvatarIcon);
        scoreIcon.Picture = own.scoreIcon ?? scoreIcon.Picture;
        playerRewardsIcon.Picture = own.playerRewardsIcon;
        playerRewardsIcon.Object.IsActiveSelf = own.playerRewardsIcon is not null;
        rankMovementArrow.Object.IsActiveSelf = rankMovementAmount.Object.IsActiveSelf = own.tiersToMove != 0;
        rankMovementArrow.Transform.Turn = own.tiersToMove < 0 ? 180 : 0;
        rankMovementAmount.Text = own.tiersToMove.ToString("0;0", CultureInfo.InvariantCulture);
    }
}
