using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>How a presentation treats running ones of certain types. The queue asks in this order.</summary>
public enum PresentationBehaviour
{
    /// <summary>Starts beside them.</summary>
    Parallel = 0,

    /// <summary>Waits until they are over.</summary>
    QueuesBehind = 1,

    /// <summary>Cancels them and starts.</summary>
    Interrupts = 2,

    /// <summary>Waits as long as nothing but them is queued.</summary>
    PlaysAfter = 3,
}

public enum PresentationType
{
    /// <summary>Messages of the inbox.</summary>
    Other = 0,
    SchemeBreakpoint = 1,
    SchemeModifier = 2,
    FloatingReward = 3,
    Plotpoint = 4,
    Gacha = 5,
    CardUnlock = 6,
    SwitchScreen = 7,
    OfferDisplay = 8,
    WelcomeBack = 9,
    EventMilestoneComplete = 10,
}

/// <summary>The game's one queue of presentations, and what others want to know of it.</summary>
public sealed partial class PresentationManager
{
    private readonly PresentationQueue presentationQueue = new();
    private readonly List<VantorCurrencyData> cachedVantorCurrencyDatas = [];
    private ScreenServices? services;
    private IEventManager? eventManager;
    private ScreenController? screenController;
    private ISeason? season;
    private Lifetime waiting = new();
    private Lifetime? leaving;

    /// <summary>False from the moment at which a new card waits to be shown until its dialog closes.</summary>
    public bool cardUnlockDialogClosed { get; private set; }

    /// <summary>A new card waits to be shown, or is shown.</summary>
    public bool cardUnlockPresentationActive => HasPresentationType(PresentationType.CardUnlock);

    public bool IsDumpsterFireInProgress { get; private set; }

    /// <inheritdoc cref="PresentationQueue.isFTUE"/>
    public bool IsTutorialPlaying => presentationQueue.isFTUE;

    public IPresentable? activePresentation => presentationQueue.activePresentations.FirstOrDefault();

    /// <summary>The new card that is shown now. Views that show what it changes wait for its end.</summary>
    public CardUnlockPresentationBase? currentCardUnlockPresentation =>
        presentationQueue.activePresentations.OfType<CardUnlockPresentationBase>().FirstOrDefault();

    private ScreenServices Services =>
        services ?? throw new InvalidOperationException("PresentationManager makes no presentations before Load().");

    /// <param name="services">What presentations are made of.</param>
    /// <param name="eventManager">None where there are no events.</param>
    /// <param name="onLoaded">Called at the end.</param>
    public void Load(ScreenServices services, IEventManager? eventManager, Action<PresentationManager>? onLoaded)
    {
        (this.services, this.eventManager) = (services, eventManager);
        IsDumpsterFireInProgress = false;
        presentationQueue.Init(this);
        onLoaded?.Invoke(this);
    }

    public void LoadContent(ScreenController screenController, IContent content)
    {
        DetachScreens();
        this.screenController = screenController;
        season = content.currentSeason;
        screenController.OnScreenSwitched += HandleScreenSwitched;
        screenController.OnDumpsterFireStarted += HandleDumpsterFireStarted;
        screenController.OnDumpsterFireCompleted -= HandleDumpsterFireCompleted; // still there when a fire goes on
        screenController.OnDumpsterFireCompleted += HandleDumpsterFireCompleted;
    }

    /// <summary>A fire that still burns goes on, so its end is still followed.</summary>
    public void Cleanup()
    {
        ClearPresentationQueues();
        DetachScreens();
    }

    public void ClearPresentationQueues()
    {
        waiting.End();
        waiting = new Lifetime();
        presentationQueue.Cleanup();
        CancelGachaPresentations();
    }

    public void QueuePresentation(IPresentable presentable) => presentationQueue.Enqueue(presentable, eventManager);

    /// <inheritdoc cref="PresentationQueue.RemovePresentationsOfType"/>
    public void RemovePresentationType(PresentationType type) => presentationQueue.RemovePresentationsOfType(type);

    public bool HasPresentationType(PresentationType type) => presentationQueue.HasPresentationOfType(type, null);

    public bool HasPresentationType(PresentationType type, Func<IPresentable, bool> predicate) =>
        presentationQueue.HasPresentationOfType(type, predicate);

    public bool TryGetPresentable(PresentationType type, out IPresentable? presentable) =>
        presentationQueue.TryGetPresentable(type, out presentable);

    public void ForceShowValidPresentations() => presentationQueue.ShowValidPresentations();

    public void InitSchemeBreakpointPresentation(IBusiness scheme) =>
        QueuePresentation(new SchemeBreakpointPresentation(Services, screenController!, season!, scheme));

    /// <summary>Shows the new cards of a payout, schemes first.</summary>
    /// <param name="rewardResultCached">The payout is on the player's account already; <see cref="CacheNewCardsRewardsResult"/> has noted what was new.</param>
    public void InitCardUnlockPresentation(
        RewardResult[] rewardsPayout,
        bool rewardResultCached,
        Action? onCardDialogClosed,
        Action? onPresentationCompleteExtern
    ) =>
        InitCardUnlockPresentation(
            rewardResultCached ? [.. cachedVantorCurrencyDatas] : FindNewCards(rewardsPayout),
            onCardDialogClosed,
            onPresentationCompleteExtern
        );

    public void InitCardUnlockPresentation(
        VantorCurrencyData[] newCards,
        Action? onCardDialogClosed,
        Action? onPresentationCompleteExtern
    )
    {
        foreach (var card in newCards)
        {
            var presentation = new CardUnlockFullFlowPresentation(Services, CardOf(card));
            presentation.onCardUnlockDialogClosed += onCardDialogClosed;
            presentation.onCardUnlockDialogClosed += () => cardUnlockDialogClosed = true;
            presentation.onPresentationCompleteExtern += onPresentationCompleteExtern;
            cardUnlockDialogClosed = false;
            QueuePresentation(presentation);
        }
    }

    /// <summary>
    /// Call this just before the rewards are credited. They fly to their counters, and then the new cards are shown.
    /// </summary>
    /// <param name="rewards">What is being paid.</param>
    /// <param name="origin">Where the flights start.</param>
    /// <param name="showNewCards">False if somebody else shows them.</param>
    /// <param name="isHeldUp">The new cards wait as long as this is true.</param>
    public void PresentPayout(RewardResult[] rewards, Transform origin, bool showNewCards = true, Func<bool>? isHeldUp = null)
    {
        var flights = Services.rewardAnimationManager;
        flights.AnimateRewardsCollect(rewards, origin, delayBetweenSequences: false);
        var newCards = showNewCards ? FindNewCards(rewards) : []; // now, as they are no longer new once they are paid
        QueuePresentation(new FloatingRewardPresentation(flights, () => waiting.Run(ShowNewCards())));

        IEnumerator ShowNewCards()
        {
            while (isHeldUp?.Invoke() is true)
                yield return null;
            InitCardUnlockPresentation(newCards, null, null);
        }
    }

    /// <summary>For what drops all presentations, such as a fire: rewards and scenes that are on their way come first.</summary>
    /// <param name="next">Replaces what still waits, so that who asks twice lights one fire.</param>
    public void AfterRewards(Action next)
    {
        RemovePresentationType(PresentationType.SchemeBreakpoint); // scenes would wait for each bonus's effect
        leaving?.End();
        leaving = waiting.Nested();
        leaving.Run(Wait());

        IEnumerator Wait()
        {
            while (screenController is { isOwingRewards: true })
                yield return null;
            next();
        }
    }

    /// <summary>The player stays here after all, and may ask again.</summary>
    public void CancelAfterRewards()
    {
        leaving?.End();
        Services.audioController.PlayBackgroundMusic(VantorAudioDataBase.HOMESCREEN); // a lit fire has stopped it
    }

    /// <summary>Notes which cards of a payout are new, before it is paid.</summary>
    public void CacheNewCardsRewardsResult(RewardResult[] rewardsPayout) =>
        CacheNewCards(LockedCardsOf(rewardsPayout).Distinct());

    /// <summary>The same for a payout that has been paid already.</summary>
    public void CacheNewCards(IEnumerable<VantorCurrencyData> newCards)
    {
        cachedVantorCurrencyDatas.Clear();
        cachedVantorCurrencyDatas.AddRange(newCards);
    }

    public bool IsNewCardInRewardsResult(VantorCurrencyData cardData) => cachedVantorCurrencyDatas.Contains(cardData);

    /// <summary>The cards of a payout that the player lacks, schemes first.</summary>
    public VantorCurrencyData[] FindNewCards(RewardResult[] rewards)
    {
        var cards = LockedCardsOf(rewards).Distinct().Where(card => card.currencyType is not VantorCurrencyType.All);
        return [.. cards.OrderBy(card => card.currencyType is not VantorCurrencyType.Scheme)];
    }

    private IEnumerable<VantorCurrencyData> LockedCardsOf(RewardResult[] rewards) =>
        from reward in rewards
        let card = Services.currencyManager.FindCard(reward.currencyId)
        where card is { isUnlocked: false }
        select card.cardData;

    private void DetachScreens()
    {
        if (screenController is not { } screens)
            return;

        screens.OnScreenSwitched -= HandleScreenSwitched;
        screens.OnDumpsterFireStarted -= HandleDumpsterFireStarted;
    }

    /// <summary>What belongs to the screen that the player left isn't shown on another.</summary>
    private void HandleScreenSwitched(ScreenId screenId)
    {
        if (screenId is ScreenId.Scheme or ScreenId.Gacha)
            return;

        var outdated = PresentationUtilities.GetCorrespondingTypes(
            PresentationType.SwitchScreen,
            PresentationBehaviour.Interrupts,
            IsTutorialPlaying
        );
        foreach (var type in outdated)
            RemovePresentationType(type);
    }

    private void HandleDumpsterFireStarted() => IsDumpsterFireInProgress = true;

    private void HandleDumpsterFireCompleted()
    {
        if (screenController is { } screens)
            screens.OnDumpsterFireCompleted -= HandleDumpsterFireCompleted;
        IsDumpsterFireInProgress = false;
    }
}
