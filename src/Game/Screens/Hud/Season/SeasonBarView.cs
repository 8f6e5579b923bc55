using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows how many goals the season still asks for, and has the button that ends it.</summary>
public sealed class SeasonBarView : ViewTemplate
{
    [Authored]
    private Label episodeCounterLabel = null!;

    [Authored]
    private Label goalsLabel = null!;

    [Authored]
    private SceneObject goalsCompleteObject = null!;

    [Authored]
    private TzoButton goalsCompleteButton = null!;

    [Authored]
    private Label goalsCompleteLabel = null!;

    [Authored]
    private FilledSpriteProgressBar? progressBar;

    /// <summary>On the progress bar. It leads where the dumpster beside it does.</summary>
    [Authored]
    private TzoButton progressButton = null!;

    [Authored]
    private AscendButton ascendButton = null!;

    private ScreenServices services = null!;
    private SeasonBarViewData viewData = null!;
    private VantorContent content = null!;
    private Episode episode = null!;
    private Lifetime? seasonLifetime;
    private DumpsterFirePromptDialog? prompt;

    public event Action? onUpgradeDumpsterPowerOpenGangCards;

    public event Action? onDumpsterFireStart;

    public event Action<RewardResult[]>? onDumpsterFireRewardsReceived;

    [Authored]
    public LayerableComponentSet layerableElementsBG { get; private set; } = new();

    [Authored]
    public LayerableComponentSet ftueLayerables { get; private set; } = new();

    private int SeasonsCompleted => content.vantorContentSavedData.totalSeasonsCompleted;

    /// <summary>No season follows the last one, so it can't be ended: the alley would be empty.</summary>
    private bool IsLastSeason =>
        content.contentData.seasonPlaythroughStyle is SeasonPlaythroughStyle.Sequential
        && content.contentSavedData.currentSeasonIndex == content.contentData.playthroughDatas.Length - 1;

    public void Init(ScreenServices services)
    {
        this.services = services;
        viewData = services.viewDataManager.Get<SeasonBarViewData>();
        goalsCompleteLabel.Text = viewData.localizedGoalsComplete;
        ascendButton.onPress += OpenPrompt;
        goalsCompleteButton.onClick += OpenPrompt;
        progressButton.onClick += OpenPrompt;
        lifetime.OnEnd(ClosePrompt);
    }

    public void LoadSeason(VantorContent content)
    {
        (this.content, episode) = (content, content.currentEpisode!);
        seasonLifetime?.End();
        seasonLifetime = lifetime.Nested();
        seasonLifetime.Follow(episode, nameof(episode.onClaimGoal), Refresh);
        episodeCounterLabel.Text = viewData.episodeCounterLoc.FormatLocalized(SeasonsCompleted + 1);
        Refresh();
    }

    private void Refresh()
    {
        ShowGoalProgression();
        UpdateAscendButton();
    }

    private void ShowGoalProgression()
    {
        var (claimed, required) = (episode.seasonSavedData.GetNumberOfCompletedGoals(), episode.seasonData.numberOfGoalsRequired);
        goalsLabel.Object.IsActiveSelf = claimed < required;
        goalsLabel.Text = viewData.goalProgressLoc.FormatLocalized(claimed, required);
        progressBar?.SetProgress((float)claimed / required);
    }

    private void UpdateAscendButton()
    {
        var hasNextSeason = content.contentData.HasNextSeasonData(content.vantorContentSavedData) && !IsLastSeason;
        var isLit = hasNextSeason && episode.CanAscend();
        var wasLit = ascendButton.ascendButtonState is AscendButtonState.Active;

        ascendButton.Object.IsActiveSelf = progressButton.Object.IsActiveSelf = hasNextSeason;
        ascendButton.ChangeAscendButtonState(isLit ? AscendButtonState.Active : AscendButtonState.Inactive);
        goalsCompleteObject.IsActiveSelf = isLit;
        progressBar?.Object.IsActiveSelf = !isLit;
        if (isLit && !wasLit)
            episode.TriggerPlotpoint(PlotpointTrigger.AscensionAvailable);
    }

    private void OpenPrompt()
    {
        if (prompt is not null)
            return;

        services.presentationManager.CancelAfterRewards(); // a fire that was lit before hasn't burned yet, and the player decides anew
        services.ShowDialog<DumpsterFirePromptDialog>(dialog =>
        {
            prompt = dialog;
            dialog.Init(content, SeasonsCompleted, episode.CanAscend(), services);
            dialog.onStartFirePress += StartFire;
            dialog.onUpgradePower += UpgradePower;
            dialog.onClosePress += ClosePrompt;
        });
    }

    private void StartFire()
    {
        if (prompt is null)
            return;

        ClosePrompt();
        services.presentationManager.AfterRewards(() => services.screenController.BurnSeason(Burn));
    }

    private void Burn()
    {
        onDumpsterFireStart?.Invoke();
        seasonLifetime!.Follow(episode, nameof(episode.onAscendReceivedData), ReportRewards);
        episode.BeginAscend(); // removes this bar together with the season
    }

    private void ReportRewards(RewardResult[] rewards) => onDumpsterFireRewardsReceived?.Invoke(rewards);

    private void UpgradePower()
    {
        onUpgradeDumpsterPowerOpenGangCards?.Invoke();
        ClosePrompt();
    }

    private void ClosePrompt()
    {
        if (prompt is not null && services.viewManager.IsManaging(prompt))
            services.CloseDialog(prompt);
        prompt = null;
    }
}

[Authored]
public sealed class SeasonBarViewData : ViewDataTemplate
{
    public LocalizableString episodeCounterLoc = null!;
    public LocalizableString goalProgressLoc = null!;
    public LocalizableString localizedGoalsComplete = null!;
}
