using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class EventRewardPropViewData : ViewDataTemplate
{
    [Authored]
    private string currencyId = "";

    [Authored]
    private bool showAlways;

    [Authored]
    private bool hideOnCurrencyAwarded;

    /// <summary>The number of the card that the prop stands for.</summary>
    public string CurrencyId() => currencyId;

    public bool ShowAlways() => showAlways;

    /// <summary>The prop marks what is still to be won, and goes when the card comes.</summary>
    public bool HideOnCurrencyAwarded() => hideOnCurrencyAwarded;
}
