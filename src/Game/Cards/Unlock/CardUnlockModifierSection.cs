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
            var category when !IsInUse => Texts.GetPower(category).laterLocId!,
            VantorEconomy.CATEGORY_BEER_POWER => Texts.localizedBeerBonus,
            Economy.CATEGORY_ASCENSION_POWER => Texts.localizedTrashBonus,
            VantorEconomy.CATEGORY_CRYSTAL_POWER => Texts.localizedCrystalBonus,
            _ => Texts.localizedAllSchemes,
        };

    private bool IsInUse => services.IsPowerInUse(modifier.modifierCategory);

    /// <summary>What this card gives; if that is nothing yet, what its first upgrade will give.</summary>
    public void Init(VantorCurrency card, ScreenServices services)
    {
        SetModifierIcon(card, services);
        SetSchemeInfo(card);
        SetModifierInfo(card);
    }

    /// <summary>What all cards gave together so far, and after a moment what they give now.</summary>
    public void InitForModifierPresentationPopup(VantorCurrency card, ScreenServices services)
    {
        SetModifierIcon(card, services);
        var (oldTotal, total) = card.GetTotals(services.currencyManager);
        schemeNameLabel.Text = services.GetPowerInfo(modifier.modifierCategory) is { } power
            ? Texts.GetPower(modifier.modifierCategory).Describe(power, oldTotal, services)
            : DescribeSchemes(card);
        SetModifierAmount(oldTotal, isTotal: true);
        var confetti = lifetime.AddEffect<ModifierBonusEffectViewData>(services, effectContainer, _layerableElements);
        confetti.IsActiveSelf = false;
        effectAnimator.Play("Modifier");
        lifetime.Run(UpdateNewModifierValue(total, confetti));
    }

    private void SetSchemeInfo(VantorCurrency card)
    {
        schemeNameLabel.Text = modifier.affectAll
            ? DescribeUseToday(card) ?? NameOfPower
            : services.viewDataManager.OfScheme(modifier.modifiableId).localizedName;
        schemeIcon.Object.IsActiveSelf = !modifier.affectAll;
        if (!modifier.affectAll)
            schemeIcon.Picture = services.GetSchemeCardViewData(modifier).spriteSmall;
    }

    /// <summary>For a card whose power is of use only later, but which a scheme of this season has waited for.</summary>
    private string? DescribeUseToday(VantorCurrency card)
    {
        var schemes = services.screenController.currentEpisode?.businesses.OfType<VantorScheme>() ?? [];
        return !IsInUse && schemes.FirstOrDefault(IsOpenedByCard) is { } opened
            ? Texts.localizedOpensScheme.FormatLocalized(
                services.viewDataManager.OfScheme(opened.businessData.id).localizedName,
                services.GetAssociatedSchemeViewData(card)?.localizedName
            )
            : null;

        bool IsOpenedByCard(VantorScheme scheme) => scheme.GetSchemeBuyRequirement()?.upgradeableCurrencyId == card.upgradeableId;
    }

    private string DescribeSchemes(VantorCurrency card) =>
        card.currencyType is VantorCurrencyType.Scheme
            ? Texts.localizedSchemeUpgraded
            : Texts.localizedIncreased.FormatLocalized(services.shared.GetLocalizedPowerLoc(modifier.modifierCategory));

    private void SetModifierInfo(VantorCurrency card)
    {
        if (modifier.IsNeutralAt(card.currentLevel) && !card.isMaxLevel)
            SetModifierAmount(modifier.GetAmount(card.currentLevel + 1), Texts.localizedOnceUpgraded);
        else
            SetModifierAmount(modifier.GetAmount(card.currentLevel));
    }

    private void SetModifierIcon(VantorCurrency card, ScreenServices services)
    {
        (this.services, modifier) = (services, card.MainModifier());
        modifierCategoryIcon.Picture = services.viewDataManager.OfBonus(modifier.modifierCategory).modifierCategoryIcon;
    }

    private IEnumerator UpdateNewModifierValue(double total, SceneObject confetti)
    {
        yield return new Until(() => effectAnimator.State == "CardUnlockModifierEnd");
        SetModifierAmount(total, isTotal: true);
        confetti.IsActiveSelf = true;
    }

    /// <param name="isTotal">A plus sign would read as what this card adds.</param>
    private void SetModifierAmount(double amount, string? remark = null, bool isTotal = false)
    {
        var category = modifier.modifierCategory;
        remark ??= modifier.IsSchemeEffect()
            ? ""
            : Texts.localizedPoints.FormatLocalized(services.shared.GetLocalizedPowerLoc(category));
        var number = services.shared.GetMultiplierText(modifier.modifierType, Math.Round(amount, 2));
        multiplierLabel.Text = (isTotal ? number.TrimStart('+') : number) + remark;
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
    /// <summary>What the popup that follows says about each power.</summary>
    [Authored]
    private PowerNews[] powers = [];

    /// <summary>What the popup says about cards that help schemes of other seasons. {0} is "Payout" or "Speed".</summary>
    [Authored("increasedLocId")]
    public LocalizableString localizedIncreased { get; private set; } = null!;

    /// <summary>{0} is the scheme that waits for the card, {1} the one whose sign the card wears.</summary>
    [Authored("opensSchemeLocId")]
    public LocalizableString localizedOpensScheme { get; private set; } = null!;

    [Authored("schemeUpgradedLocId")]
    public LocalizableString localizedSchemeUpgraded { get; private set; } = null!;

    [Authored("allSchemeLocId")]
    public LocalizableString localizedAllSchemes { get; private set; } = null!;

    [Authored("onceUpgradedLocId")]
    public LocalizableString localizedOnceUpgraded { get; private set; } = null!;

    /// <summary>{0} is "Beer points" or another power: a "+5" alone would promise five beers.</summary>
    [Authored("pointsLocId")]
    public LocalizableString localizedPoints { get; private set; } = null!;

    [Authored("beerBonusLocId")]
    public LocalizableString localizedBeerBonus { get; private set; } = null!;

    [Authored("trashBonusLocId")]
    public LocalizableString localizedTrashBonus { get; private set; } = null!;

    [Authored("crystalBonusLocId")]
    public LocalizableString localizedCrystalBonus { get; private set; } = null!;

    public PowerNews GetPower(string category) => powers.First(power => power.category == category);
}

/// <summary>Tells what the points of one power have just brought, or how many bring something.</summary>
[Authored]
public sealed class PowerNews
{
    [Authored]
    private LocalizableString topLocId = null!;

    /// <summary>{0} is how many points bring something new, {1} as in the next text.</summary>
    [Authored]
    private LocalizableString nextLocId = null!;

    /// <summary>{0} is the beer in free crates, the cards in the fire, or how many percent more crystals there are.</summary>
    [Authored]
    private LocalizableString reachedLocId = null!;

    [Authored]
    public string category { get; private set; } = null!;

    /// <summary>For players who don't know free crates or the stove yet.</summary>
    [Authored]
    public LocalizableString? laterLocId { get; private set; }

    public string Describe(PowerInfo power, double pointsBefore, ScreenServices services) =>
        power.HasRisenSince(pointsBefore)
            ? reachedLocId.FormatLocalized(GetGain(power.rewardIdsCurrent, power.bonus, services))
            : DescribeNext(power, services);

    public string DescribeNext(PowerInfo power, ScreenServices services) =>
        !services.IsPowerInUse(category) ? laterLocId!
        : power.power < power.nextLevelPowerTarget
            ? nextLocId.FormatLocalized(power.nextLevelPowerTarget, GetGain(power.rewardIdsNext, power.nextLevelBonus, services))
        : topLocId;

    private double GetGain(string[] rewardsOfFire, double bonus, ScreenServices services) =>
        category switch
        {
            Economy.CATEGORY_ASCENSION_POWER => services.LeastCards(rewardsOfFire),
            VantorEconomy.CATEGORY_CRYSTAL_POWER => Math.Round(100 * bonus), // of the one crystal that a common card brings
            _ => bonus,
        };
}

[Authored]
public sealed class ModifierBonusEffectViewData : ViewDataTemplate;

/// <summary>The confetti behind a total that has just grown.</summary>
public sealed class ModifierBonusEffectView : ViewTemplate;
