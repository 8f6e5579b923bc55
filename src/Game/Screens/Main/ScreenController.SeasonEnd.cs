namespace Vantor;

/// <summary>From one season to the next, through the dumpster fire.</summary>
public sealed partial class ScreenController
{
    /// <summary>From the start of the fire until the next season is shown.</summary>
    private bool isSeasonEnding;

    public event Action? OnDumpsterFireStarted;

    public event Action? OnDumpsterFireCompleted;

    public void HandleDumpsterFireFlowBegin()
    {
        isSeasonEnding = true;
        OnDumpsterFireStarted?.Invoke();
        ShowScreen(ScreenId.DumpsterFire);
        UpdateBars(ScreenId.DumpsterFire);
        SetMainHudVisibility(false);
    }

    /// <summary>The model drops its season right after this, and loads the next one's file.</summary>
    public void HandleAscensionStart()
    {
        FinishWaitingStory();
        UnloadSeason();
        if (!isSeasonEnding)
            content.onEpisodeLoadSuccess += LoadSeason; // no fire is shown, so nobody else would ask for the next season
    }

    public void HandleDumpsterFireFlowFinished()
    {
        OnDumpsterFireCompleted?.Invoke();
        ProgressToNextSeason();
    }

    public void ProgressToNextSeason()
    {
        if (content.currentEpisode is not null || content.currentPlaythrough < 0)
            LoadSeason();
        else
            content.onEpisodeLoadSuccess += LoadSeason;
    }

    private void LeaveSeasonEnd()
    {
        if (currentScreen == ScreenId.Loading)
            return; // the content's first season

        isSeasonEnding = false;
        SetHudVisibility(true);
        ShowScreen(ScreenId.Scheme);
    }
}
