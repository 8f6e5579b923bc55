using Tessaro.Engine;

namespace Vantor;

/// <summary>The column of the gang cards that help one scheme.</summary>
public sealed class SchemeDetailsAssociatedCardsView : ViewTemplate
{
    /// <summary>As many as fit without scrolling.</summary>
    private const int Places = 5;

    private static readonly string[] Categories = [Economy.CATEGORY_BUSINESS_PAYOUT, Economy.CATEGORY_BUSINESS_SPEED];

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    [Authored]
    private CustomScroller scroller = null!;

    private int slotCount;

    public event Action<VantorCurrency>? onCardPress;

    public void Init(IBusinessData scheme, RarityViewData parentRarityViewData, ScreenServices services)
    {
        var cards = services
            .currencyManager.GetVantorCharacterCurrencies(scheme.associatedCharacterIds)
            .OfType<VantorCurrency>()
            .ToArray();
        foreach (var card in cards)
        {
            foreach (
                var bonus in card.GetModifiersAffectingTheseCategories(Categories)
                    .Where(row => !row.affectAll && row.modifiableId == scheme.id)
            )
                AddSlot(services, slot => Fill(slot, card, bonus));
        }

        if (!services.screenController.content.vantorContentData.isEvent)
            for (var place = cards.Length; place < Places; place++)
                AddSlot(services, slot => slot.InitNotAvailableState(parentRarityViewData));

        scroller.Init(services.globalUpdateManager);
        if (slotCount <= Places)
            scroller.HoldStill();

        void Fill(AssociatedCardSlotView slot, VantorCurrency card, ModifierData bonus)
        {
            if (card.isUnlocked)
                slot.Init(card, bonus, parentRarityViewData, services);
            else
                slot.InitLockedState(card, parentRarityViewData, services);
        }
    }

    private void AddSlot(ScreenServices services, Action<AssociatedCardSlotView> init)
    {
        var slot = lifetime.AddView<AssociatedCardSlotView>(services, layoutGroup.Transform);
        init(slot);
        slot.onCardPress += card => onCardPress?.Invoke(card);
        _layerableElements.Add(slot.layerableElements);
        _layerableText.Add(slot.layerableText);
        slotCount++;
    }
}

[Authored]
public sealed class SchemeDetailsAssociatedCardsViewData : ViewDataTemplate;
