using Tessaro.Engine;

namespace Vantor;

/// <summary>The offer of a bundle, with a layout each for currencies, for cards and for both.</summary>
public sealed partial class OffersProductDetailsDialog
{
    private const int PlacesInRow = 3;

    private const float SlightGrowth = 0.16f;

    /// <summary>Each layout has its own place for the offer's picture.</summary>
    [Authored]
    private Sprite[] productSprites = [];

    [Authored]
    private Sprite specialOfferSprite = null!;

    [Authored]
    private Label highlightedItemText = null!;

    [Authored]
    private SceneObject bundleOfferCurrencyOnlyParent = null!;

    [Authored]
    private CurrencyItemViewReferences[] bundleCurrencyOnlyItems = [];

    [Authored]
    private SceneObject bundleOfferVantorCurrencyOnlyParent = null!;

    [Authored]
    private SceneObject bundleOfferVantorCurrencyOnlyTopRowParent = null!;

    [Authored]
    private SceneObject bundleOfferVantorCurrencyOnlyBottomRowParent = null!;

    /// <summary>The top row, then the bottom row.</summary>
    [Authored]
    private CurrencyItemViewReferences[] bundleVantorCurrencyOnlyItems = [];

    [Authored]
    private SceneObject bundleOfferMixedparent = null!;

    [Authored]
    private CurrencyItemViewReferences[] bundleMixedVantorCurrencyItems = [];

    [Authored]
    private CurrencyItemViewReferences[] bundleMixedCurrencyItems = [];

    /// <summary>A special offer doesn't tell what it holds.</summary>
    private void ShowPictureOnly()
    {
        specialOfferSprite.Object.IsActiveSelf = true;
        specialOfferSprite.Picture = offer.Picture(services) ?? specialOfferSprite.Picture;
    }

    private void ShowBundle()
    {
        foreach (var sprite in productSprites)
            sprite.Picture = offer.Picture(services) ?? sprite.Picture;

        if (offer.Bundle(services).rewards is [var first, ..])
            highlightedItemText.Text = FormattableString.Invariant($"x{first.amount}");
        var (cards, currencies) = offer.SplitItems(services);
        if (cards.Length == 0)
            ShowCurrenciesOnly(currencies);
        else if (currencies.Length == 0)
            ShowCardsOnly(cards);
        else
            ShowMixed(cards, currencies);
    }

    private void ShowCurrenciesOnly(BundleRewardItem[] currencies)
    {
        bundleOfferCurrencyOnlyParent.IsActiveSelf = true;
        ShowRow(bundleCurrencyOnlyItems, currencies, growth: 0.8f);

        // Below several currencies, the first one's amount would seem to count them all.
        highlightedItemText.Object.IsActiveSelf = currencies.Length == 1;
        if (currencies.Length == 1)
            bundleCurrencyOnlyItems[0].HideAmount();
    }

    /// <summary>Four cards stand two and two.</summary>
    private void ShowCardsOnly(BundleRewardItem[] cards)
    {
        var onTop = cards.Length == 4 ? 2 : Math.Min(cards.Length, PlacesInRow);
        var hasTwoRows = cards.Length > onTop;
        bundleOfferVantorCurrencyOnlyParent.IsActiveSelf = true;
        bundleOfferVantorCurrencyOnlyTopRowParent.IsActiveSelf = true;
        bundleOfferVantorCurrencyOnlyBottomRowParent.IsActiveSelf = hasTwoRows;
        foreach (var sprite in productSprites)
            sprite.Object.IsActiveSelf = !hasTwoRows;
        ShowRow(bundleVantorCurrencyOnlyItems[..PlacesInRow], cards[..onTop], hasTwoRows ? 0 : SlightGrowth);
        ShowRow(bundleVantorCurrencyOnlyItems[PlacesInRow..], cards[onTop..], growth: 0);
    }

    private void ShowMixed(BundleRewardItem[] cards, BundleRewardItem[] currencies)
    {
        bundleOfferMixedparent.IsActiveSelf = true;
        if (cards.Length > PlacesInRow || currencies.Length > PlacesInRow)
        {
            Log.Error("BundleOffer combination is not supported");
            return;
        }

        ShowRow(bundleMixedVantorCurrencyItems, cards, SlightGrowth);
        ShowRow(bundleMixedCurrencyItems, currencies, SlightGrowth);
    }

    /// <summary>Centres the items side by side. Fewer are drawn larger.</summary>
    /// <param name="growth">At 0 the items keep their size, at 1 they always fill the row.</param>
    private void ShowRow(CurrencyItemViewReferences[] slots, BundleRewardItem[] items, float growth)
    {
        var count = Math.Min(slots.Length, items.Length);
        var scale = MathF.Pow((float)slots.Length / count, growth);
        for (var i = 0; i < count; i++)
        {
            var place = slots[i].itemTransform;
            place.Offset = new((i - (count - 1) / 2f) * place.Size.X * scale, 0);
            place.LocalScale = new(scale);
            slots[i].Show(items[i], _layerableElements, lifetime, services);
        }
    }
}
