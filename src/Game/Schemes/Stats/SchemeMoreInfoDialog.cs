using Tessaro.Engine;

namespace Vantor;

/// <summary>Every perk that acts on one scheme: those of its own card, and below them those of other cards.</summary>
public sealed class SchemeMoreInfoDialog : ClosableDialog
{
    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private TzoButton backButton = null!;

    [Authored]
    private AdvancedLayoutGroup mainBonusLayoutGroup = null!;

    [Authored]
    private AdvancedLayoutGroup schemeBonusLayoutGroup = null!;

    [Authored]
    private CustomScroller customScroller = null!;

    private readonly List<BonusSlotView> slots = [];

    /// <param name="mainModifierDatas">The perks of the scheme's own card.</param>
    /// <param name="modifiers">Everything else that may act on the scheme. Only cards are listed.</param>
    public void Init(
        VantorCurrency schemeCard,
        IBusinessData businessData,
        IEnumerable<ModifierData> mainModifierDatas,
        IEnumerable<IModifier> modifiers,
        ScreenServices services
    )
    {
        this.services = services;
        nameLabel.Text = services.viewDataManager.OfScheme(businessData.id).localizedName;
        backButton.onClick += HandleClosePress;
        foreach (var perk in mainModifierDatas)
            AddOwnPerk(schemeCard, perk);
        foreach (var card in modifiers.OfType<VantorCurrency>().Where(card => card != schemeCard))
        foreach (
            var perk in card.modifierData.modifierDatas.Where(perk => perk.affectAll || perk.modifiableId == businessData.id)
        )
            AddOtherPerk(card, perk);

        InitScroller();
        layerables = new LayerableGroup([
            _layerableElements,
            .. slots.Select(slot => slot.layerableElements),
            _layerableText,
            .. slots.Select(slot => slot.layerableText),
        ]);
    }

    private void AddOwnPerk(VantorCurrency card, ModifierData perk)
    {
        var data = services.viewDataManager.OfBonus(perk.modifierCategory);
        var slot = lifetime.AddView<BonusSlotView>(services.viewManager, data, mainBonusLayoutGroup.Transform);
        slot.Init(card, perk, services.viewDataManager.OfRarity(card), services);
        slots.Add(slot);
    }

    private void AddOtherPerk(VantorCurrency card, ModifierData perk)
    {
        var slot = lifetime.AddView<SubBonusSlotView, SchemeBonusSlotViewData>(services, schemeBonusLayoutGroup.Transform);
        slot.Init(card, perk, services.viewDataManager.OfCard(card.upgradeableId), services);
        slots.Add(slot);
    }

    private void InitScroller()
    {
        mainBonusLayoutGroup.ForceUpdateContents();
        schemeBonusLayoutGroup.ForceUpdateContents();
        customScroller.Init(services.globalUpdateManager);
        if (schemeBonusLayoutGroup.contentRect.Height < customScroller.Transform.Size.Y)
            customScroller.HoldStill();
    }
}

[Authored]
public sealed class SchemeMoreInfoDialogData : ViewDataTemplate, IDialogViewData;

[Authored]
public sealed class SchemeBonusSlotViewData : ViewDataTemplate;
