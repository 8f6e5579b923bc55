using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The place of one prize on a page: its amount and its tags. A milestone's also has a panel, a heading and a check mark.</summary>
public sealed class VantorEventRewardsMilestoneBacking : Component
{
    /// <summary>For an amount that is drawn when the prize is paid; {0} is the greatest.</summary>
    private static readonly LocalizableString UpTo = new("Event.prize.upTo");

    [Authored]
    private Label? indexLabel;

    [Authored]
    private Sprite? indexBG;

    [Authored]
    private Label amountLabel = null!;

    [Authored]
    private Sprite? panel;

    [Authored]
    private Transform tilePlace = null!;

    /// <summary>Has a clip for each place on the page, "Pop0" and so on, each a little later than the one before.</summary>
    [Authored]
    private Animator pop = null!;

    [Authored]
    private SceneObject infoIcon = null!;

    [Authored]
    private SceneObject newTag = null!;

    [Authored]
    private SceneObject? topPrizeTag;

    [Authored]
    private VantorEventRewardsMilestoneCheckbox? progressCheckbox;

    private VantorEventSharedDialogData sharedDialogData = null!;

    public void Init(VantorEventSharedDialogData sharedDialogData) => this.sharedDialogData = sharedDialogData;

    public void SetPanelTint(Colour indexBGTint, Colour panelTint)
    {
        indexBG?.Colour = indexBGTint;
        panel?.Colour = panelTint;
    }

    /// <param name="index">From 0, among the main or among the bonus milestones.</param>
    public void SetTexts(int index, CachedEventReward reward, Colour indexTint, bool isBonus)
    {
        var heading = isBonus ? sharedDialogData.rewardBonusLocId : sharedDialogData.rewardMilestoneLocId;
        indexLabel?.Text = heading.FormatLocalized(index + 1);
        indexLabel?.Colour = indexTint;
        var amount = reward.min < reward.max ? UpTo : sharedDialogData.rewardAmountLocId;
        amountLabel.Text = amount.FormatLocalized(reward.max);
    }

    /// <param name="isWon">Null hides the check mark and the padlock.</param>
    public void SetMarks(bool isTopPrize, bool? isWon)
    {
        topPrizeTag?.IsActiveSelf = isTopPrize;
        progressCheckbox?.Object.IsActiveSelf = isWon is not null;
        progressCheckbox?.SetState(isWon is true);
    }

    public void Show(EventRewardMiniCardView tile, int place)
    {
        tile.Object.SetParent(tilePlace.Object);
        tile.Transform.Offset = Vector2.Zero;
        tile.Show();
        (infoIcon.IsActiveSelf, newTag.IsActiveSelf) = (tile.isCard, tile.isNew);
        pop.Play($"Pop{place}");
    }
}

/// <summary>A check mark for a prize that is won, a padlock for one that isn't.</summary>
public sealed class VantorEventRewardsMilestoneCheckbox : Component
{
    [Authored]
    private SceneObject @checked = null!;

    [Authored]
    private SceneObject @unchecked = null!;

    public void SetState(bool isChecked) => (@checked.IsActiveSelf, @unchecked.IsActiveSelf) = (isChecked, !isChecked);
}
