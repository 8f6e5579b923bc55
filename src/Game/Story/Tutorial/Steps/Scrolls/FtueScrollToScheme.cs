using Tessaro.Engine;

namespace Vantor;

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
