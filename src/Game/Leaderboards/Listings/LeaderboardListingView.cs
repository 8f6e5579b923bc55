/*
 * Draws one contestant's row in a leaderboard. Init must come first: it fills in the texts, the
 * frame for the top three places, the player's own colours and, on a board with prizes, the prize
 * icon. The avatar waits until Show first brings the row into sight, or until LoadPhoto is called
 * directly. The data class at the end supplies the frames and backgrounds.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A row of a leaderboard's list. It is hidden while it is scrolled out of sight.</summary>
public interface ILeaderboardListingView : IView, IHideable
{
    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }
}

/// <summary>The row of one contestant: place, avatar, name, score, and the prize that the place would win.</summary>
public sealed class LeaderboardListingView : HideableView, ILeaderboardListingView
{
    [Authored]
    private Sprite background = null!;

    [Authored]
    private Sprite placementFrame = null!;

    [Authored]
    private Label placementLabel = null!;

    [Authored]
    private LeaderboardAvatarView avatar = null!;

    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private Transform score = null!;

    [Authored]
    private Sprite scoreIcon = null!;

    [Authored]
    private Label scoreLabel = null!;

    [Authored]
    private Sprite scoreRewardIcon = null!;

    /// <summary>On a board with prizes, the score moves left by this much to make room for them.</summary>
    [Authored]
    private float roomForPrize;

    private AvatarPictures avatars = null!;
    /// <summary>
    /// Set when the request starts, not when it succeeds, so scrolling a row in and out doesn't ask
    /// again, even after a failure.
    /// </summary>
    private bool hasAskedForPhoto;

    /// <summary>
    /// Passes listeners straight on to the avatar view, which raises the event only for a picture
    /// that was really downloaded.
    /// </summary>
    public event Action<Picture>? AvatarReady
    {
        add => avatar.AvatarReady += value;
        remove => avatar.AvatarReady -= value;
    }

    public LeaderboardEntryBase leaderboardEntry { get; private set; } = null!;

    /// <summary>
    /// For anyone but the player this is the default picture, even when the row itself shows a
    /// downloaded one.
    /// </summary>
    public Picture? playerAvatar => leaderboardEntry.isPlayer ? avatar.Picture : avatar.DefaultPicture;

    /// <param name="playerTier">A ranked list always shows the player's own tier.</param>
    public void Init(
        LeaderboardDialogData dialogData,
        LeaderboardListingViewData viewData,
        LeaderboardEntryBase entry,
        string playerTier,
        LeaderboardConfig? config,
        AvatarPictures avatars
    )
    {
        (leaderboardEntry, this.avatars) = (entry, avatars);
        background.Picture = entry.isPlayer ? viewData.playerBGSprite : viewData.othersBGSprite;
        placementLabel.Text = entry.placementText;
        nameLabel.Text = entry.displayName;
        scoreLabel.Text = entry.statValue;
        // An unknown statistic keeps the icon that is already there.
        scoreIcon.Picture = dialogData.GetScoreIcon(entry.statName) ?? scoreIcon.Picture;
        SetPlacementFrame(dialogData, viewData);
        // Must follow SetPlacementFrame, since it reads the chosen frame and overwrites the
        // placement colour set there.
        if (entry.isPlayer)
            UpdateTint(dialogData);
        // Without prizes the score keeps its place and the prize icon is left untouched.
        if (config is not { isRewarded: true })
            return;

        // The shift is relative, so a second Init on the same row would move the score again.
        score.Offset -= new Vector2(roomForPrize, 0);
        // A rank outside the brackets may leave the bracket null; the icon is then looked up with
        // a null id, and hidden if no picture comes back.
        config.TryGetRewardBracketConfigForTierIdAndRank(playerTier, entry.position, out var bracket);
        scoreRewardIcon.Picture = dialogData.leaderboardRewardBracketsData.GetRewardSprite(bracket?.rewardBracketId);
        scoreRewardIcon.Object.IsActiveSelf = scoreRewardIcon.Picture is not null;
    }

    /// <summary>Only rows that come into sight fetch their avatars.</summary>
    public override void Show()
    {
        base.Show();
        if (!hasAskedForPhoto)
            LoadPhoto();
    }

    /// <summary>
    /// Can be called before the row is shown, for a picture that is needed early; Show then won't
    /// ask again. Each direct call does start a new request.
    /// </summary>
    public void LoadPhoto()
    {
        hasAskedForPhoto = true;
        avatar.Load(avatars, leaderboardEntry.avatarUrl);
    }

    /// <summary>
    /// Goes by placement, whereas the prize goes by position. From fourth place on there is no
    /// picture, so the frame is hidden and the number gets the default colour.
    /// </summary>
    private void SetPlacementFrame(LeaderboardDialogData colours, LeaderboardListingViewData frames)
    {
        (placementFrame.Picture, placementLabel.Colour) = leaderboardEntry.placement switch
        {
            1 => (frames.goldFrameSprite, colours.goldPlacementFontColor),
            2 => (frames.silverFrameSprite, colours.silverPlacementFontColor),
            3 => (frames.bronzeFrameSprite, colours.bronzePlacementFontColor),
            _ => ((Picture?)null, colours.defaultPlacementFontColor),
        };
        placementFrame.Object.IsActiveSelf = placementFrame.Picture is not null;
    }

    private void UpdateTint(LeaderboardDialogData colours)
    {
        nameLabel.Colour = colours.playerNameLabelColor;
        // The number needs a different colour on a frame: a player in second place gets
        // playerRankingNumberColor, one in seventh the same colour as the name.
        placementLabel.Colour = placementFrame.Picture is null ? colours.playerNameLabelColor : colours.playerRankingNumberColor;
    }
}

/// <summary>
/// One instance is handed to all rows of a filled list, so rows should only read from it.
/// </summary>
[Authored]
public sealed class LeaderboardListingViewData : ViewDataTemplate
{
    public Picture goldFrameSprite = null!;
    public Picture silverFrameSprite = null!;
    public Picture bronzeFrameSprite = null!;
    public Picture othersBGSprite = null!;
    public Picture playerBGSprite = null!;
}
