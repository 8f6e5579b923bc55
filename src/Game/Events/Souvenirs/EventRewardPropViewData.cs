using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class EventRewardPropViewData : ViewDataTemplate
{
    /// <summary>The number of the card that the prop stands for.</summary>
    public string currencyId = "";
    public bool showAlways;

    /// <summary>The prop marks what is still to be won, and goes when the card comes.</summary>
    public bool hideOnCurrencyAwarded;
}
