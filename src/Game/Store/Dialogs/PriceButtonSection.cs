using Tessaro.Engine;

namespace Vantor;

/// <summary>A button with a price on it.</summary>
public abstract class PriceButtonSection : GenericDialogSectionBase
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label buttonLabel = null!;

    [Authored]
    private PriceTag priceTag = null!;

    /// <summary>Tells at a glance whether the player can pay.</summary>
    public AnimatorController look
    {
        set => button.animatorController = value;
    }

    /// <summary>Lets the player see first what the price is for.</summary>
    public void GrowAfter(float seconds)
    {
        const float SecondsToGrow = 0.15f;
        button.Object.IsActiveSelf = false;
        lifetime.After(seconds, () =>
        {
            button.Object.IsActiveSelf = true;
            lifetime.Run(DialogUtility.TransitionScaleUp(button.Transform, SecondsToGrow));
        });
    }

    /// <param name="currency">Null for real money.</param>
    public void Init(string label, string price, CurrencyViewData? currency, Action onPress)
    {
        buttonLabel.Text = label;
        priceTag.Show(price, currency);
        button.onClick += onPress;
    }
}
