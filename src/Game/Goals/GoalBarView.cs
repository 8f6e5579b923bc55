using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The season's goals above the schemes: a tile for each slot, and a hint below them in the first seasons.</summary>
public sealed class GoalBarView : ViewTemplate, ICorrallable
{
    private const int SeasonsWithHint = 2;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    [Authored]
    private SceneObject ftuePanel = null!;

    [Authored]
    private Label ftueText = null!;

    [Authored]
    private SceneObject corral = null!;

    [Authored]
    private MaskableInputBlocker corralInputBlocker = null!;

    /// <summary>By slot; null where the slot has no goal left.</summary>
    private readonly List<GoalView?> goalViews = [];
    private GoalBarViewData viewData = null!;
    private ScreenServices services = null!;
    private VantorContent content = null!;
    private Episode episode = null!;
    private int hudElementsLayer;
    private int hudTextLayer;
    private bool hasHint;

    /// <summary>The player starts to claim a goal.</summary>
    public event Action? onGoalFlowBegin;

    /// <summary>A claim is over: a tile shows a goal again, or its slot has run empty.</summary>
    public event Action? onNewGoalAppear;

    /// <summary>A goal pays: the reward's id, its results, and whether they come from a crate.</summary>
    public event Action<string, RewardResult[], bool>? onGoalGachaOpen;

    /// <summary>How much room the hint needs below the tiles.</summary>
    public float hintHeight => hasHint ? ftuePanel.Transform.Size.Y : 0;

    /// <summary>A goal has been clicked, and its tile doesn't show the next one yet.</summary>
    public bool isClaiming => goalViews.Exists(view => view is { isClaiming: true });

    public string corralId => CorralManager.ID_GOALBAR;

    public CorralType corralType => CorralType.Darkens;

    public bool isCorralled => corral.IsActiveSelf;

    public void Init(GoalBarViewData viewData, int hudElementsLayer, int hudTextLayer, ScreenServices services) =>
        (this.viewData, this.hudElementsLayer, this.hudTextLayer, this.services) = (
            viewData,
            hudElementsLayer,
            hudTextLayer,
            services
        );

    public void LoadSeason(VantorContent content)
    {
        (this.content, episode) = (content, content.currentEpisode!);
        hasHint =
            content.contentData is not VantorContentData { isEvent: true }
            && content.currentPlaythrough <= 0
            && content.vantorContentSavedData.currentSeasonIndex < SeasonsWithHint;
        foreach (var goal in episode.goals)
            goalViews.Add(goal is null ? null : AddGoalView(goal));

        lifetime.Follow(episode, nameof(episode.onCreateGoal), HandleCreateGoal);
        lifetime.Follow(episode, nameof(episode.onClaimGoalReceivedData), HandleGoalPayout);
        lifetime.OnEnd(() => goalViews.OfType<GoalView>().ToList().ForEach(CleanupGoal));
    }

    /// <summary>As if the player clicked on a finished goal.</summary>
    /// <returns>Whether there was one.</returns>
    public bool ClaimNext()
    {
        goalViews.Find(view => view is { isReadyToClaim: true })?.Claim();
        return isClaiming;
    }

    /// <summary>No hint is shown any more this season.</summary>
    public void EndHint() => (hasHint, ftuePanel.IsActiveSelf) = (false, false);

    /// <summary>Returns null for a slot that has no goal left.</summary>
    public GoalView? GetGoalViewAtSlot(int slotIndex) => goalViews[slotIndex];

    public void OnSchemeScreenEnabled()
    {
        for (var slot = 0; slot < goalViews.Count; slot++)
            goalViews[slot]?.OnSchemeScreenEnabled();
    }

    public void ToggleCorral(bool activateCorral)
    {
        corral.IsActiveSelf = activateCorral;
        foreach (var view in goalViews)
            view?.corralMask.CutsHoles = activateCorral; // at other times they would cut the tutorial's shade
    }

    public void CleanupGoal(GoalView view)
    {
        goalViews[goalViews.IndexOf(view)] = null;
        corralInputBlocker.RemoveMaskArea(view.corralMask.Transform);
        if (services.corralManager.IsManaging(view))
            services.corralManager.Unregister(view);
        if (services.viewManager.IsManaging(view))
            services.viewManager.Remove(view);
    }

    private GoalView AddGoalView(IGoal goal)
    {
        var kind = GoalViewData.Of(goal, services.viewDataManager);
        var view = lifetime.AddView<GoalView>(services.viewManager, kind, layoutGroup.Transform);
        view.onProgress += HandleGoalProgress;
        view.onReadyToClaim += () => ShowHint(viewData.localizedFtueGoalComplete);
        view.onClaim += HandleGoalClaim;
        view.onClaimBegin += () => onGoalFlowBegin?.Invoke();
        view.onNewGoalAppear += () => onNewGoalAppear?.Invoke();
        view.Init(services);
        view.lifetime.Layer(services.layerManager, view, hudElementsLayer, hudTextLayer);
        view.SetGoal(goal, content, episode, initializingSeason: true);
        if (goal.normalizedProgress == 0)
            ShowHint(viewData.localizedFtueNewGoal);

        services.corralManager.Register(view);
        view.corralMask.CutsHoles = isCorralled;
        corralInputBlocker.AddMaskArea(view.corralMask.Transform);
        return view;
    }

    private void HandleCreateGoal(IGoal? goal, int slotIndex)
    {
        if (goalViews[slotIndex] is not { } view)
            return;

        if (goal is null)
        {
            layoutGroup.Lock();
            CleanupGoal(view);
            lifetime.Run(CloseGap());
            onNewGoalAppear?.Invoke();
        }
        else
        {
            services.corralManager.Unregister(view); // its id changes with its goal
            view.SetGoal(goal, content, episode, initializingSeason: false);
            services.corralManager.Register(view);
            ShowHint(viewData.localizedFtueNewGoal);
        }

        services.corralManager.Update();
    }

    /// <summary>The other tiles keep their places until the mouse has left them.</summary>
    private IEnumerator CloseGap()
    {
        yield return new Until(() => !Transform.Contains(Stage.Get<Screen>().Camera.ToWorld(Stage.Get<Input>().PointerPosition)));
        layoutGroup.Unlock(updateContents: true);
    }

    private void HandleGoalPayout(string rewardId, RewardResult[] rewards, bool isGacha) =>
        onGoalGachaOpen?.Invoke(rewardId, rewards, isGacha);

    private void HandleGoalClaim()
    {
        if (ftueText.Text == viewData.localizedFtueGoalComplete)
            ShowHint("");
    }

    private void HandleGoalProgress(float percentage)
    {
        if (percentage is > 0 and < 1)
            ShowHint("");
    }

    private void ShowHint(string text)
    {
        if (!hasHint)
            return;

        ftueText.Text = text;
        ftuePanel.IsActiveSelf = text.Length > 0;
    }
}

[Authored]
public sealed class GoalBarViewData : ViewDataTemplate
{
    [Authored("ftueNewGoalLocId")]
    public LocalizableString localizedFtueNewGoal { get; private set; } = null!;

    [Authored("ftueGoalCompleteLocId")]
    public LocalizableString localizedFtueGoalComplete { get; private set; } = null!;
}
