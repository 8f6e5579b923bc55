using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The tile of one goal slot: it shows the goal's progress, turns into a button, and then shows the next goal.</summary>
public sealed partial class GoalView : ViewTemplate, ICorrallable
{
    public const string ANIM_APPEAR = "GoalAppear";
    public const string ANIM_ATTRACT = "GoalAttract";
    public const string ANIM_DISAPPEAR = "GoalDisappear";

    [Authored]
    private SceneObject activeState = null!;

    [Authored]
    private SceneObject claimState = null!;

    [Authored]
    private Label goalLabel = null!;

    [Authored]
    private Label goalProgressionNumeric = null!;

    [Authored]
    private ProgressBar goalProgressBar = null!;

    [Authored]
    private Sprite activeStatePanel = null!;

    [Authored]
    private Sprite goalTypeIcon = null!;

    [Authored]
    private Animator claimAnimation = null!;

    private ScreenServices services = null!;
    private IContent content = null!;
    private Episode episode = null!;

    /// <summary>Lasts while the tile follows its goal's progress.</summary>
    private Lifetime? following;

    public event Action<float>? onProgress;

    public event Action? onReadyToClaim;

    public event Action? onNewGoalAppear;

    public IGoal goal { get; private set; } = null!;

    /// <summary>The tile's hole in the shade of the goal bar.</summary>
    [Authored]
    public Mask corralMask { get; private set; } = null!;

    public bool isReadyToClaim => claimState.IsActiveSelf;

    public string corralId => CorralManager.ID_GOALMASK_PREFIX + goal.goalData.id;

    public CorralType corralType => CorralType.Darkens;

    public bool isCorralled => !corralMask.Object.IsActiveSelf;

    public void Init(ScreenServices services)
    {
        this.services = services;
        claimGoalButton.onClick += Claim;
        hintButton.onClick += ShowHint;
        services.ExplainAtRest(hintButton, Object, HintText);
        if (services.viewDataManager.TryGet<SharedTintViewData>() is { } tint)
            activeStatePanel.Colour = tint.tintDominant;
        ToggleCorral(true);
    }

    /// <param name="initializingSeason">False waits until the last goal has disappeared.</param>
    public void SetGoal(IGoal goal, IContent content, Episode episode, bool initializingSeason)
    {
        (this.goal, this.content, this.episode) = (goal, content, episode);
        following?.End();
        following = lifetime.Nested();
        if (initializingSeason)
            Refresh();
        else
            following.Run(RefreshWhenGone());
    }

    public void TriggerOnNewGoalAppear() => onNewGoalAppear?.Invoke();

    public void ToggleCorral(bool activateCorral) => corralMask.Object.IsActiveSelf = !activateCorral;

    /// <summary>Clips stop while the tile is hidden.</summary>
    protected override void OnEnabled()
    {
        if (isReadyToClaim && !isClaiming)
            Attract();
    }

    private IEnumerator RefreshWhenGone()
    {
        do yield return null; // the season is still busy with the claim
        while (claimAnimation.IsPlaying(ANIM_DISAPPEAR));
        Refresh();
    }

    private void Refresh()
    {
        var views = services.viewDataManager;
        goalLabel.Text = GoalDescription.Describe(goal, views);
        goalTypeIcon.Picture = GoalViewData.Of(goal, views).GetGoalTypeIcon(views, content, goal);
        ShowReward();
        FollowGoal(following!);

        activeState.IsActiveSelf = claimState.IsActiveSelf = isClaiming = false;
        UpdateProgressState();
        TriggerOnNewGoalAppear();
    }

    private void FollowGoal(Lifetime following)
    {
        if (goal.goalData is not CollectCurrencyGoalData collect)
        {
            following.Follow(goal, nameof(goal.onProgress), HandleProgress);
            return;
        }

        // Money counts when it lands in the bar at the top, not when it starts to fly.
        var currency = services.currencyManager.GetCurrencyConnector(collect.currencyId);
        following.Follow(currency, nameof(currency.onViewCurrencyChanged), HandleShownAmountChanged);
    }

    private void HandleShownAmountChanged(ICurrency currency, double oldAmount, double newAmount, double difference)
    {
        if (difference > 0)
            HandleProgress();
    }

    private void HandleProgress()
    {
        UpdateProgressState();
        onProgress?.Invoke(goal.normalizedProgress);
    }

    private void UpdateProgressState()
    {
        if (isReadyToClaim && goal.canClaim)
            return;

        (goalProgressionNumeric.Text, var share) = GoalDescription.Progress(goal);
        goalProgressBar.SetProgress(share);
        if (goal.canClaim)
            ShowClaimState();
        else if (!activeState.IsActiveSelf)
            ShowActiveState();
    }

    private void ShowActiveState()
    {
        (activeState.IsActiveSelf, claimState.IsActiveSelf) = (true, false);
        if (Object.IsActive)
            claimAnimation.Play(ANIM_APPEAR);
    }

    private void ShowClaimState()
    {
        (activeState.IsActiveSelf, claimState.IsActiveSelf) = (false, true);
        if (Object.IsActive)
            Attract();
        services.audioController.PlaySFXSound(VantorAudioDataBase.GOAL_ACHIEVED);
        onReadyToClaim?.Invoke();
    }

    private void Attract()
    {
        claimAnimation.Play(ANIM_APPEAR);
        claimAnimation.Queue(ANIM_ATTRACT);
    }
}
