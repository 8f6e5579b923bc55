using Tessaro.Engine;

namespace Vantor;

/// <summary>What the offer holds: one card with its character, or a bundle in one or two rows.</summary>
public sealed partial class OffersProductDetailsDialog
{
    [Authored]
    private SceneObject characterOfferParent = null!;

    [Authored]
    private SceneObject characterContainer = null!;

    [Authored]
    private OfferItemRow characterItems = null!;

    [Authored]
    private TzoButton infoButton = null!;

    [Authored]
    private SceneObject associatedSchemeDetails = null!;

    [Authored]
    private Sprite associatedSchemeRenderer = null!;

    [Authored]
    private Sprite associatedSchemeCurrencyBonusSprite = null!;

    [Authored]
    private Label associatedSchemeCurrencyBonusText = null!;

    [Authored]
    private Sprite productSprite = null!;

    [Authored]
    private OfferItemRow topRow = null!;

    [Authored]
    private OfferItemRow bottomRow = null!;

    private void ShowRewards()
    {
        var items = offer.Items(services);
        if (Record.offerType == OfferType.CharacterOffer)
            ShowCharacter(items);
        else if (Record.offerType == OfferType.BundleOffer)
            ShowBundle(items);
    }

    /// <summary>Cards go on top. The second row takes the currencies, or else what the first has no room for.</summary>
    private void ShowBundle(BundleRewardItem[] items)
    {
        var cards = items.Where(item => services.currencyManager.IsVantorCurrency(item.rewardId)).ToArray();
        var top = (cards.Length > 0 ? cards : items).Take(OfferItemRow.Places).ToArray();
        var rest = items.Except(top).ToArray();
        topRow.Show(top, _layerableElements, lifetime, services);
        bottomRow.Show(rest, _layerableElements, lifetime, services);

        productSprite.Object.IsActiveSelf = true;
        productSprite.Picture = offer.Picture(services) ?? productSprite.Picture;
        if (rest.Length == 0)
            productSprite.Transform.Offset = productSprite.Transform.Offset with { X = 0 };
    }

    private void ShowCharacter(BundleRewardItem[] items)
    {
        var card = services.currencyManager.GetVantorCurrency(items[0].rewardId);
        characterOfferParent.IsActiveSelf = true;
        characterItems.Show(items, _layerableElements, lifetime, services);
        infoButton.onClick += () => HandleCardPress(card);
        ShowAssociatedScheme(card);
        ShowFigure(card);
    }

    private void ShowAssociatedScheme(VantorCurrency card)
    {
        var modifier = card.modifierData.modifierDatas.FirstOrDefault(modifier =>
            modifier.IsSchemeEffect() && !modifier.affectAll
        );
        associatedSchemeDetails.IsActiveSelf = modifier is not null;
        if (modifier is null)
            return;

        associatedSchemeRenderer.Picture = services.GetSchemeCardViewData(modifier).spriteSmall;
        associatedSchemeCurrencyBonusSprite.Picture = services
            .GetBonusSlotViewData(modifier.modifierCategory)
            .modifierCategoryIconNoBurst;

        // Some cards give nothing before their first upgrade, and "x1" sells nothing.
        associatedSchemeCurrencyBonusText.Text = SchemeModifierEffectView.GetMultiplierText(
            modifier,
            Math.Max(card.currentLevel, 1)
        );
    }

    private void ShowFigure(VantorCurrency card)
    {
        var characterId = ((VantorCurrencyData)card.currencyData).associatedCharacterId;
        var character = services.viewDataManager.GetOrCreate<CharacterViewData, VantorCharacterData>(
            characterId,
            overrideInEvent: false
        );
        if (character.storyPointFigureRef.asset?.Make(characterContainer).Get<CharacterView>() is not { } figure)
            return;

        figure.Init();
        figure.PlayPoseAnimation(looping: true, interrupt: true);
        layerables = new LayerableGroup([_layerableElements, figure.layerableElements, _layerableText]);
    }

    private void HandleCardPress(VantorCurrency card)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        services.ShowCardDetails(card).HideUpgradeButtons();
    }
}
