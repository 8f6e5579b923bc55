using Tessaro.Engine;

namespace Vantor;

/// <summary>The offer of one card: its character stands beside it.</summary>
public sealed partial class OffersProductDetailsDialog
{
    [Authored]
    private SceneObject characterOfferParent = null!;

    [Authored]
    private SceneObject characterContainer = null!;

    [Authored]
    private CurrencyItemViewReferences[] characterItems = [];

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

    private void ShowCharacter(BundleRewardItem[] items)
    {
        var card = services.currencyManager.GetVantorCurrency(items[0].rewardId);
        characterOfferParent.IsActiveSelf = true;
        ShowRow(characterItems, items, growth: 1);
        infoButton.onClick += () => HandleCardPress(card);
        ShowBonus(card);
        ShowFigure(card);
    }

    /// <summary>What the card does for one scheme, at its present level.</summary>
    private void ShowBonus(VantorCurrency card)
    {
        var modifier = Array.Find(card.modifierData.modifierDatas, bonus => !bonus.affectAll);
        associatedSchemeDetails.IsActiveSelf = modifier is not null;
        if (modifier is null)
            return;

        associatedSchemeRenderer.Picture = services.GetSchemeCardViewData(modifier).spriteSmall;
        associatedSchemeCurrencyBonusSprite.Picture = services
            .viewDataManager.OfBonus(modifier.modifierCategory)
            .modifierCategoryIconNoBurst;
        associatedSchemeCurrencyBonusText.Text = services.shared.GetMultiplierText(
            modifier.modifierType,
            modifier.GetAmount(card.currentLevel)
        );
    }

    private void ShowFigure(VantorCurrency card)
    {
        if (services.MakeFigure(card, characterContainer) is { } figure)
            layerables = new LayerableGroup([_layerableElements, figure.layerableElements, _layerableText]);
    }

    private void HandleCardPress(VantorCurrency card)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        services.ShowCardDetails(card).HideUpgradeButtons();
    }
}
