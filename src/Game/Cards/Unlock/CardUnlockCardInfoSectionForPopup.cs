using Tessaro.Engine;

namespace Vantor;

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
        var modifier = card.MainModifier();
        (gangPowerIcon.Object.IsActiveSelf, schemePicture.IsActiveSelf) = (modifier.affectAll, !modifier.affectAll);
        if (modifier.affectAll)
            SetPowerInfo(modifier.modifierCategory, services.viewDataManager);
        else
            SetSchemeInfo(card, modifier, services);

        titlePanel.FitTo(modifierCategoryLabel, panelPadding);
    }

    private void SetPowerInfo(string category, ViewDataManager views)
    {
        modifierCategoryLabel.Text = views.Get<SharedViewData>().GetLocalizedPowerLoc(category);
        gangPowerIcon.Picture = views.Get<CardUnlockCardInfoSectionForPopupData>().GetPowerSprite(category);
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

    public Picture GetPowerSprite(string category) =>
        category switch
        {
            Economy.CATEGORY_BUSINESS_SPEED => timePowerSprite,
            VantorEconomy.CATEGORY_BEER_POWER => beerPowerSprite,
            Economy.CATEGORY_ASCENSION_POWER => trashPowerSprite,
            VantorEconomy.CATEGORY_CRYSTAL_POWER => crystalPowerSprite,
            _ => cashPowerSprite,
        };
}
