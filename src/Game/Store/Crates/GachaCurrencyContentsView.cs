using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A currency's icon, and the most that a crate pays of it.</summary>
public sealed class GachaCurrencyContentsView : ViewTemplate
{
    [Authored]
    private Sprite currencySprite = null!;

    [Authored]
    private Label currencyLabel = null!;

    private string upTo = "";

    public string currencyId { get; private set; } = "";

    public void Init(string currencyId, double amount, Colour textColour, ViewDataManager views)
    {
        (this.currencyId, upTo) = (currencyId, views.Get<SharedViewData>().localizedUpTo);
        currencySprite.Picture = views.OfCurrency(currencyId).sprite;
        currencyLabel.Colour = textColour;
        UpdateCurrencyValue(amount);
    }

    public void Enable() => currencySprite.Grey = 0;

    /// <summary>Greys the icon.</summary>
    public void Disable() => currencySprite.Grey = 1;

    public void UpdateCurrencyValue(double amount) => currencyLabel.Text = $"{upTo} {NumberFormatter.FormatDouble(amount)}";
}

[Authored]
public sealed class GachaCurrencyContentsViewData : ViewDataTemplate;
