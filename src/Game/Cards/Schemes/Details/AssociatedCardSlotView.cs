using Tessaro.Engine;

namespace Vantor;

/// <summary>One bonus that a gang card gives to its favourite scheme, or a free place for one.</summary>
public sealed class AssociatedCardSlotView : HideableView
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Sprite panel = null!;

    [Authored]
    private Sprite modifierIcon = null!;

    [Authored]
    private MiniCardWithLevel characterCard = null!;

    [Authored]
    private ValueStep values = null!;

    [Authored]
    private SceneObject unlockedStateContainer = null!;

    [Authored]
    private SceneObject lockedStateContainer = null!;

    [Authored]
    private SceneObject unavailableCharacterCard = null!;

    private VantorCurrency? card;
    private ModifierData modifierData = null!;
    private ScreenServices services = null!;

    public event Action<VantorCurrency>? onCardPress;

    public bool isUnlocked => card is not null;

    public void Init(VantorCurrency card, ModifierData modifierData, RarityViewData parentRarityViewData, ScreenServices services)
    {
        (this.card, this.modifierData, this.services) = (card, modifierData, services);
        ShowState(unlockedStateContainer, parentRarityViewData);
        modifierIcon.Picture = services.viewDataManager.OfBonus(modifierData.modifierCategory).modifierCategoryIconNoBurst;
        button.onClick += () => onCardPress?.Invoke(card);
        lifetime.FollowCard(services.currencyManager, card, UpdateModifierDisplayValue);
        UpdateModifierDisplayValue();
    }

    public void InitLockedState(VantorCurrency card, RarityViewData parentRarityViewData, ScreenServices services)
    {
        ShowState(lockedStateContainer, parentRarityViewData);
        characterCard.Show(card, services);
    }

    public void InitNotAvailableState(RarityViewData parentRarityViewData)
    {
        ShowState(unavailableCharacterCard, parentRarityViewData);
        characterCard.Object.IsActiveSelf = false;
    }

    public void UpdateModifierDisplayValue()
    {
        if (card is null)
            return;

        characterCard.Show(card, services);
        values.Show(modifierData, card, services.shared);
    }

    private void ShowState(SceneObject state, RarityViewData parentRarity)
    {
        this.AdoptNestedViews(_layerableElements, _layerableText);
        state.IsActiveSelf = true;
        panel.Colour = parentRarity.raritySubPanelColor;
        if (isUnlocked)
            return;

        panel.Alpha /= 2;
        button.Disable();
    }
}

[Authored]
public sealed class AssociatedCardSlotViewData : ViewDataTemplate;
