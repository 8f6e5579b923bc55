using Tessaro.Engine;

namespace Vantor;

/// <summary>The perks that a card gives to its favourite scheme.</summary>
public sealed class CardDetailsBonusListView : ViewTemplate
{
    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    [Authored]
    private Sprite headerSchemeSprite = null!;

    [Authored]
    private Label headerLabel = null!;

    public void Init(VantorCurrency card, IEnumerable<ModifierData> modifierDatas, ScreenServices services)
    {
        var rarity = services.viewDataManager.OfRarity(card);
        headerSchemeSprite.Picture = services.GetAssociatedSchemeViewData(card)?.spriteSmall;
        headerLabel.Colour = rarity.rarityTextUIColor;
        foreach (var modifier in modifierDatas)
        {
            var data = services.viewDataManager.OfBonus(modifier.modifierCategory);
            var row = lifetime.AddView<BonusSlotView>(services.viewManager, data, layoutGroup.Transform);
            row.Init(card, modifier, rarity, services);
            _layerableElements.Add(row.layerableElements);
            _layerableText.Add(row.layerableText);
        }

        layoutGroup.ForceUpdateContents();
    }
}

[Authored]
public sealed class CardDetailsBonusListViewData : ViewDataTemplate;
