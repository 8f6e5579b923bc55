namespace Vantor;

/// <summary>The bubble in which one of the scheme's characters offers the autopilot.</summary>
public sealed partial class SchemeActiveView
{
    /// <summary>The card of each character in the scene; null where a place is empty.</summary>
    private VantorCurrency?[] characterCards = [];

    /// <summary>Holds the bubble, and the watch on the cards that would move it.</summary>
    private Lifetime? automationOffer;

    /// <summary>The player can pay for the autopilot, for the first time since the bubble was placed.</summary>
    public event Action? onAutomationRequirementsMet;

    public SchemeAutomateSpeechBubbleView? schemeAutomateSpeechBubbleView { get; private set; }

    public ILayerable? layerableAutomationButton => schemeAutomateSpeechBubbleView?.layerableElements;

    private string? AutomationCardId => automationRequirement is [var first, ..] ? first.upgradeableCurrencyId : null;

    /// <summary>Places the bubble anew. There is none until autopilots are on sale and the scene has a character.</summary>
    public void PopulateSpeechBubbles()
    {
        CleanupAutomateSpeechBubble();
        if (business.businessSavedData.isAutomated || !services.screenController.content.vantorContentSavedData.automationEnabled)
            return;

        automationOffer = lifetime.Nested();
        if (!TryGetSpeechBubbleIndex(AutomationCardId, out var index))
            WatchMissingCards(automationOffer);
        if (index >= 0)
            AddSpeechBubble(automationOffer, index);
    }

    public void CleanupAutomateSpeechBubble() => automationOffer?.End();

    /// <summary>Returns true if the character with this card is in the scene.</summary>
    /// <param name="index">That character's place; otherwise that of the first who is there, or -1.</param>
    public bool TryGetSpeechBubbleIndex(string? id, out int index)
    {
        index = Array.FindIndex(characterCards, card => card is { isUnlocked: true } && card.upgradeableId == id);
        if (index >= 0)
            return true;

        index = Array.FindIndex(characterCards, card => card is { isUnlocked: true });
        return false;
    }

    private void InitAutomation()
    {
        var cards = services.currencyManager.GetVantorCharacterCurrencies(business.businessData.associatedCharacterIds);
        characterCards = [.. cards.Take(schemeView!.speechBubbleTransforms.Length)];
        lifetime.Follow(services.screenController, nameof(ScreenController.onAutomationSwitched), PopulateSpeechBubbles);
        PopulateSpeechBubbles();
    }

    private void WatchMissingCards(Lifetime offer)
    {
        var required = AutomationCardId is { } id ? services.currencyManager.GetVantorCurrency(id) : null;
        foreach (var card in characterCards.Append(required).Distinct())
            if (card is { isUnlocked: false })
                offer.Follow(card, nameof(card.onUnlock), PopulateSpeechBubbles);
    }

    private void AddSpeechBubble(Lifetime offer, int index)
    {
        var data = services.viewDataManager.Get<SchemeAutomationSpeechBubbleViewData>();
        var bubble = offer.AddView<SchemeAutomateSpeechBubbleView>(services.viewManager, data, Transform);
        schemeAutomateSpeechBubbleView = bubble;
        offer.OnEnd(() =>
        {
            schemeAutomateSpeechBubbleView = null;
            if (services.layerManager.IsManaging(bubble.layerableElements)) // a tutorial has lifted it
                services.layerManager.Remove(bubble.layerableElements);
        });

        bubble.onRequirementsMet += () => onAutomationRequirementsMet?.Invoke();
        bubble.onPress += HandleAutomationBubblePress;
        bubble.Init(data, business, schemeView!.speechBubbleTransforms[index], schemeView.speechBubblePositions[index], services);
    }

    private void HandleAutomationBubblePress()
    {
        var card = AutomationCardId is { } id ? services.currencyManager.GetVantorCurrency(id) : null;
        var dialog = services.OpenWindow<AutomationDialog>(made => made.Init(business, card, services));
        dialog.onAutomatePress += _ => business.Automate();
    }
}
