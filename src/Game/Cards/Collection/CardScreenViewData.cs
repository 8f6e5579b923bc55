using Tessaro.Engine;

namespace Vantor;

[Authored, ListedViewData]
public sealed class CardScreenViewData : ViewDataTemplate
{
    [Authored]
    public ScreenId screenId { get; private set; }

    /// <summary>Where the player is taken who wants a bigger fire.</summary>
    [Authored]
    public string defaultDumpsterPowerCardId { get; private set; } = "";
}
