namespace Vantor;

/// <summary>The news that greet a player.</summary>
public sealed partial class ScreenController
{
    public void ShowTitleNews(int newsAmount, Action onClosed) =>
        new PlayfabTitleNewsManager(services, contentLifetime, fromSettings: false).FetchAndProcessTitleNews(
            newsAmount,
            onClosed,
            onClosed
        );
}
