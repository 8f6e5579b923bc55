using Tessaro.Engine;

namespace Vantor;

/// <summary>A button with a price on it.</summary>
public abstract class PriceButtonSection : GenericDialogSectionBase
{
    [Authored]
    private Label buttonLabel = null!;

    [Authored]
    private TzoButton button = null!;

    [Authored]
    public PriceTag priceTag { get; private set; } = null!;

    public void Init(string label, Action onPress)
    {
        buttonLabel.Text = label;
        button.onClick += onPress;
    }
}
