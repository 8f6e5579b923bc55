using Tessaro.Engine;

namespace Vantor;

/// <summary>The tile has room for the offer's cards or its currencies, whichever it begins with.</summary>
public sealed partial class HighlightedOfferProductView
{
    [Authored]
    private SceneObject characterGroupParent = null!;

    [Authored]
    private CurrencyItemViewReferences characterViewReferences = null!;

    [Authored]
    private SceneObject chaseGroupParent = null!;

    [Authored]
    private CurrencyItemViewReferences chaseViewReferences = null!;

    [Authored]
    private CardSpread cardSpread = null!;

    [Authored]
    private SceneObject otherBundleItemsSpreadGroupParent = null!;

    [Authored]
    private CurrencyItemViewReferences bundleOfferOneCurrencyItem = null!;

    [Authored]
    private CardSpread cardSpreadOtherRewards = null!;

    [Authored]
    private Label leftCurrencyLabel = null!;

    [Authored]
    private Label centerCurrencyLabel = null!;

    [Authored]
    private Label rightCurrencyLabel = null!;

    private static CardSpread.CardSpreadParams FanOf(IEnumerable<BundleRewardItem> items) =>
        new(
            [.. items.Select(item => item.rewardId)],
            LargeCardScale: 0.6f,
            SmallCardScale: 0.5f,
            TwoCardYOffset: 8,
            TwoCardSpacing: 136,
            ThreeCardSpacing: 112
        );

    private void ShowContents()
    {
        var bundle = baseOffer.Bundle(services);
        var (cards, currencies) = baseOffer.SplitItems(services);
        if (baseOffer.offerData.offerType == OfferType.SpecialOffer || bundle.rewards is not [var first, ..])
            return;

        if (baseOffer.offerData.offerType == OfferType.CharacterOffer)
        {
            characterGroupParent.IsActiveSelf = true;
            characterViewReferences.Show(first, _layerableElements, lifetime, services);
        }
        else if (cards.Contains(first))
            ShowCards(cards, bundle);
        else
            ShowCurrencies(currencies);
    }

    private void ShowCards(BundleRewardItem[] cards, BundleRewardData bundle)
    {
        chaseGroupParent.IsActiveSelf = true;
        if (cards is [var only])
            chaseViewReferences.Show(only, _layerableElements, lifetime, services);
        else
            cardSpread.Setup(FanOf(cards), _layerableElements, services, bundle);
    }

    private void ShowCurrencies(BundleRewardItem[] currencies)
    {
        otherBundleItemsSpreadGroupParent.IsActiveSelf = true;
        if (currencies is [var only])
        {
            bundleOfferOneCurrencyItem.Show(only, _layerableElements, lifetime, services);
            return;
        }

        cardSpreadOtherRewards.Setup(FanOf(currencies), _layerableElements, services, null);
        Label[] labels =
            currencies.Length == 2
                ? [leftCurrencyLabel, rightCurrencyLabel]
                : [centerCurrencyLabel, leftCurrencyLabel, rightCurrencyLabel]; // as the fan places them
        foreach (var (label, item) in labels.Zip(currencies))
            label.Text = item.AmountText(services);
    }
}
