using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Whom a card helps, and by how much.</summary>
public sealed class CardUnlockModifierSection : GenericDialogSectionBase
{
    private const float IconGap = 10;

    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private Sprite modifierCategoryIcon = null!;

    [Authored]
    private Label schemeNameLabel = null!;

    [Authored]
    private Label multiplierLabel = null!;

    [Authored]
    private Transform effectContainer = null!;

    [Authored]
    private Animator effectAnimator = null!;

    private ScreenServices services = null!;
    private ModifierData modifier = null!;

    private CardUnlockModifierSectionData Texts => services.viewDataManager.Get<CardUnlockModifierSectionData>();

    private string NameOfPower =>
        modifier.modifierCategory switch
        {
            VantorEconomy.CATEGORY_BEER_POWER => Texts.localizedBeerBonus,
            Economy.CATEGORY_ASCENSION_POWER => Texts.localizedTrashBonus,
            VantorEconomy.CATEGORY_CRYSTAL_POWER => Texts.localizedCrystalBonus,
            _ => Texts.localizedAllSchemes,
        };

    /// <summary>What this card gives.</summary>
    public void Init(VantorCurrency card, ScreenServices services)
    {
        SetModifierIcon(card, services);
        SetSchemeInfo();
        SetModifierAmount(modifier.GetAmount(card.currentLevel));
    }

    /// <summary>What all cards gave together so far, and after a moment what they give now.</summary>
    public void InitForModifierPresentationPopup(VantorCurrency card, ScreenServices services)
    {
        SetModifierIcon(card, services);
        schemeNameLabel.Text =
            card.currencyType is VantorCurrencyType.Scheme
                ? Texts.localizedSchemeUpgraded
                : $"{services.shared.GetLocalizedPowerLoc(modifier.modifierCategory)} {(string)Texts.localizedIncreased}";
        var (oldTotal, total) = card.GetTotals(services.currencyManager);
        SetModifierAmount(oldTotal);
        var confetti = lifetime.AddEffect<ModifierBonusEffectViewData>(services, effectContainer, _layerableElements);
        confetti.IsActiveSelf = false;
        effectAnimator.Play("Modifier");
        lifetime.Run(UpdateNewModifierValue(total, confetti));
    }

    private void SetSchemeInfo()
    {
        schemeNameLabel.Text = modifier.affectAll
            ? NameOfPower
            : services.viewDataManager.OfScheme(modifier.modifiableId).localizedName;
        schemeIcon.Object.IsActiveSelf = !modifier.affectAll;
        if (!modifier.affectAll)
            schemeIcon.Picture = services.GetSchemeCardViewData(modifier).spriteSmall;
    }

    private void SetModifierIcon(VantorCurrency card, ScreenServices services)
    {
        (this.services, modifier) = (services, card.MainModifierAt(card.currentLevel));
        modifierCategoryIcon.Picture = services.viewDataManager.OfBonus(modifier.modifierCategory).modifierCategoryIcon;
    }

    private IEnumerator UpdateNewModifierValue(double total, SceneObject confetti)
    {
        yield return new Until(() => effectAnimator.State == "CardUnlockModifierEnd");
        SetModifierAmount(total);
        confetti.IsActiveSelf = true;
    }

    private void SetModifierAmount(double amount)
    {
        multiplierLabel.Text = services.shared.GetMultiplierText(modifier.modifierType, Math.Round(amount, 2));
        var icon = modifierCategoryIcon.Transform;
        icon.Offset = icon.Offset with
        {
            X = multiplierLabel.Transform.Offset.X - (multiplierLabel.RenderedWidth + icon.Size.X) / 2 - IconGap,
        };
    }
}

[Authored]
public sealed class CardUnlockModifierSectionData : ViewDataTemplate
{
    /// <summary>Follows the name of a power.</summary>
    [Authored("increasedLocId")]
    public LocalizableString localizedIncreased { get; private set; } = null!;

    [Authored("schemeUpgradedLocId")]
    public LocalizableString localizedSchemeUpgraded { get; private set; } = null!;

    [Authored("allSchemeLocId")]
    public LocalizableString localizedAllSchemes { get; private set; } = null!;

    [Authored("beerBonusLocId")]
    public LocalizableString localizedBeerBonus { get; private set; } = null!;

    [Authored("trashBonusLocId")]
    public LocalizableString localizedTrashBonus { get; private set; } = null!;

    [Authored("crystalBonusLocId")]
    public LocalizableString localizedCrystalBonus { get; private set; } = null!;
}

[Authored]
public sealed class ModifierBonusEffectViewData : ViewDataTemplate;

/// <summary>The confetti behind a total that has just grown.</summary>
public sealed class ModifierBonusEffectView : ViewTemplate;
