using System.Collections;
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

    /// <summary>For a price that comes up under a hand which is clicking in a row: it is shown once that has stopped.</summary>
    public void WaitForQuietHand()
    {
        button.Object.IsActiveSelf = false;
        lifetime.Run(ShowWhenQuiet());
    }

    /// <param name="currency">Null for pocket money.</param>
    public void Init(string label, string price, CurrencyViewData? currency, Action onPress)
    {
        buttonLabel.Text = label;
        priceTag.Show(price, currency);
        button.onClick += onPress;
    }

    private IEnumerator ShowWhenQuiet()
    {
        yield return StrayClicks.UntilClicksEnd(0.5f);
        button.Object.IsActiveSelf = true;
        Stage.Get<StrayClicks>().NoteChange();
    }
}
