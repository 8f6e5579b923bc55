namespace Vantor;

/// <summary>What the running game needs of its screens. Each dialog calls back when it is closed.</summary>
public interface IGameScreens
{
    /// <summary>Comes before the schemes collect what they earned while the player was away.</summary>
    void SetupVideoAdMultiplier(VantorContent content);

    /// <summary>Also loads the story of the content's episode.</summary>
    /// <param name="onLoaded">Called when the screens stand, which may take some frames.</param>
    void LoadContent(VantorContent content, Action onLoaded);

    void Cleanup();

    /// <summary>Waits for its turn when another error shows. Confirming a fatal one starts the game again.</summary>
    void ShowErrorDialog(bool isFatal, BackendResponseError error, Action onConfirmed);

    void ShowWelcomeBack(
        TimeSpan offlineDuration,
        double offlineCurrencyGains,
        List<OfflineAdInformation> schemes,
        Action onClosed
    );

    /// <summary>Thanks for a social follow, where the player is owed the reward.</summary>
    void ShowSocialReward(Action onClosed);

    void ShowTitleNews(int newsAmount, Action onClosed);

    /// <summary>Asks for consent to the terms, where the player hasn't given it.</summary>
    void ShowTerms();
}

/// <summary>For a game without a window: every dialog is confirmed at once.</summary>
public class NoScreens : IGameScreens, IMessageQueueDisplay
{
    public virtual void SetupVideoAdMultiplier(VantorContent content) { }

    public void LoadContent(VantorContent content, Action onLoaded)
    {
        content.currentEpisode?.LoadPlotpoints();
        onLoaded();
    }

    public virtual void Cleanup() { }

    public void ShowErrorDialog(bool isFatal, BackendResponseError error, Action onConfirmed) => onConfirmed();

    public virtual void ShowWelcomeBack(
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
