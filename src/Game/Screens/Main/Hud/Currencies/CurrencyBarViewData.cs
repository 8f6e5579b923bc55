using Tessaro.Engine;

namespace Vantor;

/// <summary>The bar at the top, and which currencies it shows. An event replaces them with its own.</summary>
[Authored]
public sealed class CurrencyBarViewData : ViewDataTemplate
{
    [Authored]
    public string cashCurrencyId { get; private set; } = null!;

    [Authored]
    public string softCurrencyId { get; private set; } = null!;

    [Authored]
    public string hardCurrencyId { get; private set; } = null!;

    /// <summary>Not in the bar, but on the screen for burning cards. <see cref="SharedViewData"/> names the same one.</summary>
    [Authored]
    public string burnCurrencyId { get; private set; } = null!;
}
