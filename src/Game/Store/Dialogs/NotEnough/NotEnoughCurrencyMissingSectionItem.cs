using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>One missing thing. It is as wide as its text, so that the row can be centred.</summary>
public sealed class NotEnoughCurrencyMissingSectionItem : ViewTemplate
{
    [Authored]
    private Sprite icon = null!;

    [Authored]
    private MiniCardView miniCard = null!;

    [Authored]
    private Label amountText = null!;

    public void Init(string currencyId, double amount, ScreenServices services)
    {
        this.AdoptNestedViews(_layerableElements, _layerableText);
        var isCard = services.currencyManager.IsVantorCurrency(currencyId);
        (miniCard.Object.IsActiveSelf, icon.Object.IsActiveSelf) = (isCard, !isCard);
        if (isCard)
            miniCard.Init(services.currencyManager.GetVantorCurrency(currencyId), services);
        else
            icon.Picture = services.viewDataManager.OfCurrency(currencyId).sprite;
        miniCard.DisableInput();

        amountText.Text = $"x{NumberFormatter.FormatDouble(amount)}";
        var element = Object.GetOrAdd<LayoutElement>();
        element.Minimum = element.Minimum with { X = element.Minimum.X - amountText.Transform.Size.X + amountText.RenderedWidth };
    }
}
