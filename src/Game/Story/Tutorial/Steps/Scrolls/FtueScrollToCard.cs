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
