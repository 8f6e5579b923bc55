using Tessaro.Engine;

namespace Vantor;

/// <summary>A button with a price on it.</summary>
public abstract class PriceButtonSection : GenericDialogSectionBase
{
    [Authored]
    private Label buttonLabel = null!;

    [Authored]
    private PriceTag priceTag = null!;

    [Authored]
    public TzoButton button { get; private set; } = null!;

    /// <param name="currency">Null for pocket money.</param>
    public void Init(string label, string price, CurrencyViewData? currency, Action onPress)
    {
        buttonLabel.Text = label;
        priceTag.Show(price, currency);
        button.onClick += onPress;
    }
}
