namespace Vantor;

/// <summary>The news.</summary>
public sealed partial class ScreenController
{
    public void ShowTitleNews(int newsAmount, Action onClosed) => FetchTitleNews(fromSettings: false, newsAmount, onClosed);

    /// <param name="onEnded">Called when the fetch has ended, however it went.</param>
    public void FetchTitleNews(bool fromSettings, int newsAmount, Action? onEnded) =>
        new PlayfabTitleNewsManager(services, contentLifetime, fromSettings).FetchAndProcessTitleNews(
            newsAmount,
            onEnded,
            onEnded
        );
}
