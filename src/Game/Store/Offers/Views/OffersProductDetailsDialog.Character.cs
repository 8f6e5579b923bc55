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

    /// <summary>Stands for every scheme.</summary>
    [Authored]
    private Picture allSchemesIcon = null!;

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
        ShowBonus(card, items[0].amount);
        ShowFigure(card);
    }

    /// <summary>
    /// What the card does now and with the copies for sale: for its favourite scheme, or everywhere in a season without that.
    /// </summary>
    private void ShowBonus(VantorCurrency card, double copies)
    {
        var bonuses = Array.FindAll(card.modifierData.modifierDatas, services.HelpsThisSeason);
        var modifier = Array.Find(bonuses, bonus => !bonus.affectAll) ?? bonuses.FirstOrDefault();
        associatedSchemeDetails.IsActiveSelf = modifier is not null;
        if (modifier is null)
            return;

        associatedSchemeRenderer.Picture = modifier.affectAll
            ? allSchemesIcon
            : services.GetSchemeCardViewData(modifier).spriteSmall;
        associatedSchemeCurrencyBonusSprite.Picture = services
            .viewDataManager.OfBonus(modifier.modifierCategory)
            .modifierCategoryIconNoBurst;
        var (now, then) = (At(card.currentLevel), At(card.GetLevelWith(copies)));
        var gain = card.isUnlocked && now != then ? $"{now} → {then}" : then;
        associatedSchemeCurrencyBonusText.Text = modifier.IsSchemeEffect()
            ? gain
            : $"<size=75%>{gain}<br><size=66%>{services.shared.GetLocalizedPowerLoc(modifier.modifierCategory)}</size>";

        string At(int level) => modifier.modifierType.Write(modifier.GetAmount(level));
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
