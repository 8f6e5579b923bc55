using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueScrollToStoreProduct : FtueScrollActionBase
{
    [Authored]
    private string productId = null!;

    [Authored]
    private bool switchToStoreScreen = true;

    protected override void Scroll(Action onScrollComplete) =>
        screens.ScrollToStoreItem(productId, switchToStoreScreen, Parameters, onScrollComplete);
}
