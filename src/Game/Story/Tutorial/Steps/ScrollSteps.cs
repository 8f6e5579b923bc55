using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueScrollToCard : FtueScrollActionBase
{
    [Authored]
    private string cardId = null!;

    [Authored]
    private bool switchToCardScreen = true;

    [Authored]
    private bool requireSwitchingScreenManually = true;

    protected override void Scroll(Action onScrollComplete) =>
        screens.ScrollToCard(cardId, switchToCardScreen, requireSwitchingScreenManually, Parameters, onScrollComplete);
}

[Authored]
public sealed class FtueScrollToScheme : FtueScrollActionBase
{
    [Authored]
    private string schemeId = null!;

    [Authored]
    private bool switchToHomeScreen = true;

    protected override void Scroll(Action onScrollComplete) =>
        screens.ScrollToScheme(schemeId, switchToHomeScreen, Parameters, onScrollComplete);
}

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
