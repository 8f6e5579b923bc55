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
        var (modifier, views) = (card.MainModifier(), services.viewDataManager);
        (gangPowerIcon.Object.IsActiveSelf, schemePicture.IsActiveSelf) = (modifier.affectAll, !modifier.affectAll);
        if (modifier.affectAll)
        {
            modifierCategoryLabel.Text = views.Get<SharedViewData>().GetLocalizedPowerLoc(modifier.modifierCategory);
            gangPowerIcon.Picture = views.Get<CardUnlockCardInfoSectionForPopupData>().GetPowerSprite(modifier.modifierCategory);
        }
        else
        {
            modifierCategoryLabel.Text = views.OfScheme(modifier.modifiableId).localizedName;
            modifierCategoryIcon.Picture = services.GetSchemeCardViewData(modifier).spriteLarge;
            entityIcon.Picture = services.GetRarityViewData(card).smallEntityPanelSprite;
        }

        titlePanel.Transform.Size = titlePanel.Transform.Size with { X = modifierCategoryLabel.RenderedWidth + 2 * panelPadding };
    }
}
