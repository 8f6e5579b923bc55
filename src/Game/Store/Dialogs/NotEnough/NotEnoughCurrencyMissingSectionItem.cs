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
        var card = services.currencyManager.FindCard(currencyId);
        (miniCard.Object.IsActiveSelf, icon.Object.IsActiveSelf) = (card is not null, card is null);
        if (card is not null)
            miniCard.Init(card, services);
        else
            icon.Picture = services.viewDataManager.OfCurrency(currencyId).sprite;
        miniCard.DisableInput();

        amountText.Text = $"x{NumberFormatter.FormatDouble(amount)}";
        var element = Object.GetOrAdd<LayoutElement>();
        element.Minimum = element.Minimum with { X = element.Minimum.X - amountText.Transform.Size.X + amountText.RenderedWidth };
    }
}
