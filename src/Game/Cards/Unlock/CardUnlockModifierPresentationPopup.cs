using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows how a card has raised a power, or a scheme of another season.</summary>
public sealed class CardUnlockModifierPresentationPopup : CardWindow
{
    private bool isClosing;

    public event Action? onClosePopup;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        Init(services, spacing: 0, closeOnUnderlayPress: false);
        AddSpacer(10);
        AddSection<CardUnlockCardInfoSectionForPopup>().Init(card, services);
        AddSpacer(120);
        AddSection<CardUnlockModifierSection>().InitForModifierPresentationPopup(card, services);
        AddSpacer(30);
        AddContinueButton();
        AddSpacer(20);
        FinalizeSections();
    }

    public void HandleClosePopup()
    {
        if (isClosing)
            return;

        isClosing = true;
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onClosePopup?.Invoke();
    }

    protected override void HandleClosePress() => HandleClosePopup();
}

[Authored]
public sealed class CardUnlockModifierPresentationPopupData : ViewDataTemplate, IDialogViewData;

/// <summary>Shows in a popup an effect that no scheme of this season can show.</summary>
public sealed class CardUnlockModifierPresentationDialog(ScreenServices services, VantorCurrency card)
    : LivingPresentation(services)
{
    public override PresentationType presentationType => PresentationType.CardUnlock;

    protected override void Begin() => DisplayModifierPresentationDialog();

    private void DisplayModifierPresentationDialog() =>
        ShowDialog<CardUnlockModifierPresentationPopup>(
            (popup, close) =>
            {
                popup.Init(card, services);
                popup.onClosePopup += close;
            },
            Complete
        );
}

/// <summary>The name and picture of the power or scheme that has got better.</summary>
public sealed class CardUnlockCardInfoSectionForPopup : GenericDialogSectionBase
{
    [Authored]
    private Label modifierCategoryLabel = null!;

    [Authored]
    private Sprite titlePanel = null!;

    [Authored]
    private Sprite gangPowerIcon = null!;

    [Authored]
    private SceneObject schemePicture = null!;

    [Authored]
    private Sprite modifierCategoryIcon = null!;

    [Authored]
    private Sprite entityIcon = null!;

    [Authored]
    private float panelPadding = 68;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        var modifier = card.MainModifierAt(card.currentLevel);
        (gangPowerIcon.Object.IsActiveSelf, schemePicture.IsActiveSelf) = (modifier.affectAll, !modifier.affectAll);
        if (modifier.affectAll)
            SetPowerInfo(modifier.modifierCategory, services);
        else
            SetSchemeInfo(card, modifier, services);

        titlePanel.FitTo(modifierCategoryLabel, panelPadding);
    }

    private void SetPowerInfo(string category, ScreenServices services)
    {
        modifierCategoryLabel.Text = services.shared.GetLocalizedPowerLoc(category);
        gangPowerIcon.Picture = services
            .viewDataManager.Get<CardUnlockCardInfoSectionForPopupData>()
            .GetPowerSprite(category, services.screenController.shouldShowEventCrystalAssets);
    }

    private void SetSchemeInfo(VantorCurrency card, ModifierData modifier, ScreenServices services)
    {
        modifierCategoryLabel.Text = services.viewDataManager.OfScheme(modifier.modifiableId).localizedName;
        modifierCategoryIcon.Picture = services.GetSchemeCardViewData(modifier).spriteLarge;
        entityIcon.Picture = services.viewDataManager.OfRarity(card).smallEntityPanelSprite;
    }
}

[Authored]
public sealed class CardUnlockCardInfoSectionForPopupData : ViewDataTemplate
{
    public Picture cashPowerSprite = null!;
    public Picture timePowerSprite = null!;
    public Picture beerPowerSprite = null!;
    public Picture trashPowerSprite = null!;
    public Picture crystalPowerSprite = null!;
    public Picture crystalPowerEventSprite = null!;

    public Picture GetPowerSprite(string category, bool shouldShowEventCrystalAssets) =>
        category switch
        {
            Economy.CATEGORY_BUSINESS_SPEED => timePowerSprite,
            VantorEconomy.CATEGORY_BEER_POWER => beerPowerSprite,
            Economy.CATEGORY_ASCENSION_POWER => trashPowerSprite,
            VantorEconomy.CATEGORY_CRYSTAL_POWER when shouldShowEventCrystalAssets => crystalPowerEventSprite,
            VantorEconomy.CATEGORY_CRYSTAL_POWER => crystalPowerSprite,
            _ => cashPowerSprite,
        };
}
