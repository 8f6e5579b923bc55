using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class CardContainerViewData : ViewDataTemplate
{
    [Authored]
    public LocalizableString tooltipCharUnlockNow { get; private set; } = null!;

    [Authored]
    public LocalizableString tooltipCharUnlockFuture { get; private set; } = null!;

    [Authored]
    public LocalizableString tooltipCharUnlockEvent { get; private set; } = null!;

    [Authored]
    public LocalizableString tooltipCharUnlockComingSoon { get; private set; } = null!;

    /// <summary>A smaller group is filled up with placeholders.</summary>
    [Authored]
    public int maxCardsPerScheme { get; private set; } = 5;
}
