using Tessaro.Engine;

namespace Vantor;

[Authored, ListedViewData]
public sealed class CardScreenViewData : ViewDataTemplate
{
    [Authored]
    public ScreenId screenId { get; private set; }

    /// <summary>The card to which the game leads a player who wants a bigger fire.</summary>
    [Authored]
    public string defaultDumpsterPowerCardId { get; private set; } = "";
}
