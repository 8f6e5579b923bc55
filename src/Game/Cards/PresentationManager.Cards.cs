namespace Vantor;

/// <summary>The presentations of crates and of new and upgraded cards.</summary>
public sealed partial class PresentationManager
{
    /// <summary>Several crates may wait for their turn.</summary>
    private readonly List<GachaPresentation> gachaPresentations = [];

    /// <summary>A crate has taken over the screen.</summary>
    public event Action? onGachaFlowBegan;

    public bool IsPresentatingGachaPresentation() => gachaPresentations.Exists(crate => !crate.isOver);

    /// <summary>Opens a crate on screen. Call it just before or just after the results are credited.</summary>
    /// <param name="onComplete">Called when the player is back on the screen from before. The new cards' dialogs follow.</param>
    public void InitGachaPresentation(
        ScreenController screenController,
        string rewardId,
        RewardResult[] rewardResults,
        RewardResult bonusResult,
        bool hasSummaryView,
        GachaOpenSource openSource,
        Action? onComplete
    )
    {
        var newCards = NewCardsOfCrate(rewardId, rewardResults);
        var unlocks = new List<IPresentable>();
        var crate = new GachaPresentation(Services, new(rewardId, rewardResults, bonusResult, hasSummaryView, openSource));
        crate.onGachaFlowBegan += () =>
        {
            // Only now, because other payouts replace the list while the crate waits.
            cachedVantorCurrencyDatas.Clear();
            cachedVantorCurrencyDatas.AddRange(newCards);
            crate.SetPrevScreen(screenController.currentScreen);
            ShowGachaScreen();
            onGachaFlowBegan?.Invoke();
        };
        crate.onUnlockNewCard += unlocks.Add;
        crate.onGachaFlowComplete += () =>
        {
            gachaPresentations.Remove(crate);
            screenController.SwitchForCrate(crate.prevScreen);
            screenController.navBar.isGoalBeingClaimed = false;
            unlocks.ForEach(QueuePresentation);
        };
        crate.onGachaFlowComplete += onComplete;
        gachaPresentations.Add(crate);
        QueuePresentation(crate);
    }

    /// <returns>Not yet queued. Null if the card isn't among the new ones of the last payout.</returns>
    public IPresentable? InitGachaCardUnlockPresentation(
        VantorCurrencyData cardData,
        Action? onCardDialogClosedAction,
        Action? onPresentationFlowComplete
    )
    {
        if (!IsNewCardInRewardsResult(cardData))
            return null;

        var presentation = new CardUnlockFullFlowPresentation(Services, CardOf(cardData));
        presentation.onCardUnlockDialogClosed += onCardDialogClosedAction;
        presentation.onPresentationFlowComplete += onPresentationFlowComplete;
        return presentation;
    }

    /// <inheritdoc cref="InitGachaCardUnlockPresentation"/>
    public IPresentable? InitDumpsterFireCardUnlockPresentation(VantorCurrencyData cardData) =>
        IsNewCardInRewardsResult(cardData) ? new CardUnlockSkipModifierPresentation(Services, CardOf(cardData)) : null;

    /// <summary>Leads to the alley, and shows there what an upgrade has brought.</summary>
    /// <param name="ShowModifierCallBack">Called at once, so that a dialog can get out of the way.</param>
    public void InitUpgradingCardUnlockPresentation(
        CurrencyConnector currencyConnector,
        ShowModifierPresentationHandler? ShowModifierCallBack
    )
    {
        ShowModifierCallBack?.Invoke();
        ShowSchemeScreen();
        QueuePresentation(new CardUnlockSkipDialogPresentation(Services, (VantorCurrency)currencyConnector.Currency));
    }

    public void ShowGachaScreen() => Services.screenController.SwitchForCrate(ScreenId.Gacha);

    public void ShowSchemeScreen()
    {
        Services.screenController.ShowScreen(ScreenId.Scheme);
        Services.screenController.SetHudVisibility(true);
    }

    private VantorCurrency CardOf(VantorCurrencyData cardData) => Services.currencyManager.GetVantorCurrency(cardData.id);

    private VantorCurrencyData[] NewCardsOfCrate(string rewardId, RewardResult[] results)
    {
        var drawn = Services.rewardManager.GetAllGachaRewards().GetValueOrDefault(rewardId)?.TakeNewCards(results) ?? [];
        return [.. LockedCardsOf(results).Union(drawn.Select(Services.dataManager.GetData<VantorCurrencyData>))];
    }

    /// <summary>The queue drops waiting crates without telling them, and each would block the screen until it ends.</summary>
    private void CancelGachaPresentations()
    {
        gachaPresentations.ForEach(crate => crate.Cancel());
        gachaPresentations.Clear();
    }
}
