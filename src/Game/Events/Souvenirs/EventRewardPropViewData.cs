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

    /// <summary>True for a prop that marks something still to be won. It disappears when the player gets the card.</summary>
    public bool HideOnCurrencyAwarded() => hideOnCurrencyAwarded;
}
