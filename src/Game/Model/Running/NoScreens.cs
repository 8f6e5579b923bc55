namespace Vantor;

/// <summary>For a game without a window: every dialog is confirmed at once.</summary>
public class NoScreens : IGameScreens
{
    public void SetupVideoAdMultiplier(VantorContent content) { }

    public void LoadContent(VantorContent content, Action onLoaded)
    {
        content.currentEpisode?.LoadPlotpoints();
        onLoaded();
    }

    public void Cleanup() { }

    public void ShowErrorDialog(bool isFatal, BackendResponseError error, Action onConfirmed) => onConfirmed();

    public void ShowWelcomeBack(
        TimeSpan offlineDuration,
        double offlineCurrencyGains,
        List<OfflineAdInformation> schemes,
        Action onClosed
    ) => onClosed();

    public void ShowSocialReward(Action onClosed) => onClosed();

    public void ShowTitleNews(int newsAmount, Action onClosed) => onClosed();

    public virtual void ShowMessage(MessageQueuePayload message, Action onClosed) => onClosed();

    public void ShowTerms() { }
}
