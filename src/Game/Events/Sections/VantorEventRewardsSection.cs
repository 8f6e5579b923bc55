using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The prizes of an event's milestones, page by page.</summary>
public sealed class VantorEventRewardsSection : PagedPrizesSection
{
    /// <summary>By how much the section, its background and its dots close up without the row of check marks.</summary>
    private const float ProgressHeight = 50;
    private const float ProgressPanelHeight = 69;
    private const float DotsRise = 65;

    [Authored]
    private SceneObject progressSection = null!;

    [Authored]
    private Sprite bgPanel = null!;

    private MilestoneTints tints = null!;
    private int milestonesCompleted;
    private int mainMilestoneAmount;

    /// <param name="preShowViewData">Null takes the section's own colours.</param>
    public void Init(
        PreShowViewData? preShowViewData,
        List<CachedEventReward> eventRewards,
        int milestonesCompleted,
        int mainMilestoneAmount,
        ScreenServices services
    )
    {
        (this.milestonesCompleted, this.mainMilestoneAmount) = (milestonesCompleted, mainMilestoneAmount);
        var viewData = services.viewDataManager.Get<VantorEventRewardsSectionData>();
        tints = (MilestoneTints?)preShowViewData ?? viewData;
        bgPanel.Colour = preShowViewData?.dialogPanelDarkTint ?? bgPanel.Colour;
        InitRewardCards(services, eventRewards, new Paginator(viewData.elementsPerPage, viewData.enforceStaticPageIndexes));
        ShowPageOf(mainMilestoneAmount - 1);
    }

    public void ShowCurrentMilestone() => ShowPageOf(milestonesCompleted);

    public void ShowCompletedMilestone() => ShowPageOf(milestonesCompleted - 1);

    public void HideProgressSection()
    {
        progressSection.IsActiveSelf = false;
        pageIndicatorLayout.Transform.Offset += new Vector2(0, DotsRise);
        bgPanel.Transform.Size -= new Vector2(0, ProgressPanelHeight);
        height -= ProgressHeight;
        UpdatePagedDisplay();
    }

    protected override void Describe(CachedEventReward reward, int index, VantorEventRewardsMilestoneBacking backing)
    {
        var (isWon, isBonus, isEven) = (index < milestonesCompleted, index >= mainMilestoneAmount, index % 2 == 0);
        var head = (isBonus, isEven) switch
        {
            (true, true) => tints.bonusBGSideTint,
            (true, false) => tints.bonusBGMiddleTint,
            (false, true) => tints.milestoneBGSideTint,
            (false, false) => tints.milestoneBGMiddleTint,
        };
        backing.SetPanelTint(head, isWon ? tints.milestonePanelCompleteTint : tints.milestonePanelUncompleteTint);
        backing.SetTexts(
            isBonus ? index - mainMilestoneAmount : index,
            reward,
            isBonus ? tints.bonusTextTint : tints.milestoneTextTint,
            isBonus
        );
        backing.SetMarks(isTopPrize: index + 1 == mainMilestoneAmount, progressSection.IsActiveSelf ? isWon : null);
    }
}

[Authored]
public sealed class VantorEventRewardsSectionData : MilestoneTints, IViewData
{
    public int elementsPerPage = 3;
    public bool enforceStaticPageIndexes = true;
    public ObjectTemplate pageIndicatorTemplate = null!;
    public Colour pageIndicatorActiveColor;
    public Colour pageIndicatorInactiveColor;

    [Authored]
    private AssetReferencePrefab viewRef = null!;

    public VantorEventRewardsSectionData() =>
        (bonusBGSideTint, bonusBGMiddleTint) = (Colour.Parse("#4A2F21"), Colour.Parse("#381E0E"));

    public AssetReferencePrefab GetAssetReference() => viewRef;
}
