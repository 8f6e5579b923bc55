using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The few cards that are for sale. They are drawn from a bag that the server has rolled, anew every few hours.</summary>
public sealed class PurchaseCardsManager
{
    public const string GET_DICE_BAG = "gacha/getPurchasableCardDiceBag";
    public const int MAX_PURCHASABLE_CARDS_AMOUNT = 3;
    public const int MAX_DICEBAG_POLLING_AMOUNT = 100;

    /// <summary>The time that marks a refresh as no cheat.</summary>
    public const long REFRESH_CARD_CHEAT_DISABLED = -1;

    private const int MostAttempts = 3;
    private const float SecondsBetweenAttempts = 10;

    private IActionManager actionManager = null!;
    private VantorCurrencyManager currencyManager = null!;
    private ITimerService timerService = null!;
    private IBackendManager backendManager = null!;
    private Lifetime season = new();
    private VantorContent? content;
    private DiceBag? diceBag;
    private bool isRequesting;
    private bool isRefreshing;

    /// <summary>When a cheat drew the cards that are shown. They aren't saved until one of them is bought.</summary>
    private long timeOfCheat = REFRESH_CARD_CHEAT_DISABLED;

    public event Action<string[]>? onCardsRefreshed;

    public event Action? onCardPurchased;

    public List<string> purchasableCardIds { get; private set; } = [];

    private VantorContent Content => content ?? throw new InvalidOperationException("The card store has no season now.");

    private EpisodeSavedData SavedOffer => (EpisodeSavedData)Content.currentEpisode!.seasonSavedData;

    private bool IsDrawnByCheat => timeOfCheat != REFRESH_CARD_CHEAT_DISABLED;

    private long Now => timerService.GetUnixTimeStampInMilliseconds();

    public void Load(
        IActionManager actionManager,
        VantorCurrencyManager currencyManager,
        ITimerService timerService,
        IBackendManager backendManager,
        Action<PurchaseCardsManager>? onLoadCallback
    )
    {
        (this.actionManager, this.currencyManager) = (actionManager, currencyManager);
        (this.timerService, this.backendManager) = (timerService, backendManager);
        onLoadCallback?.Invoke(this);
    }

    public void HandleSeasonLoaded(VantorContent content)
    {
        Cleanup();
        this.content = content;
        purchasableCardIds = [.. SavedOffer.cardsAvailableToPurchase];
        RequestNewDiceBag();
    }

    public void Cleanup()
    {
        season.End();
        (season, content, diceBag, purchasableCardIds) = (new(), null, null, []);
        (isRequesting, isRefreshing, timeOfCheat) = (false, false, REFRESH_CARD_CHEAT_DISABLED);
    }

    public void RequestNewDiceBag()
    {
        if (isRequesting || content is null)
            return;

        isRequesting = true;
        season.Run(Request());
    }

    /// <summary>Without a bag it asks the server for one. When that arrives, an offer that is due is refreshed.</summary>
    public void RefreshPurchasableCards(long timestamp, bool forceRefresh)
    {
        if (content is not null && (forceRefresh || HasRefreshTimerExpired(timestamp)))
            StartRefresh(timestamp, REFRESH_CARD_CHEAT_DISABLED);
    }

    /// <summary>Shows other cards now. The saved offer comes back with the next start, unless one of them is bought.</summary>
    public void RefreshCardsCheat(long time)
    {
        if (content is not null)
            StartRefresh(timestamp: 0, time);
    }

    public bool HasRefreshTimerExpired(long timestamp) => GetLastRefreshTime() + GetRefreshTimeDuration() < timestamp;

    /// <summary>In milliseconds.</summary>
    public long GetRefreshTimeDuration() => Content.vantorContentData.buyCardsRefreshTime * 1000;

    public long GetLastRefreshTime() => Content.vantorContentSavedData.lastPurchasableCardsRefresh;

    public bool IsOnSale(string cardId) =>
        IsDrawnByCheat ? purchasableCardIds.Contains(cardId) : SavedOffer.GetPurchasableCardSavedData(cardId) is not null;

    /// <summary>The price of the next copy of a card on offer.</summary>
    public int GetPrice(string cardId) =>
        Content.GetCardPrice(cardId, IsDrawnByCheat ? 0 : SavedOffer.GetCardPurchasedAmount(cardId));

    /// <summary>Draws the next cards from the server's bag.</summary>
    public List<RewardResult> GetRewardResults()
    {
        if (diceBag is not null)
            return diceBag.PopRewardsFromBag(currencyManager, isCardStore: true);

        Log.Error("DiceBag is not initialized for Card Store");
        return [];
    }

    public void PurchaseCard(
        string cardIdToBuy,
        string inputCurrencyId,
        int consumedCurrencyAmount,
        RewardPayoutHandler? animatedPurchaseCard
    )
    {
        if (IsDrawnByCheat)
            PutOnSale(timeOfCheat);

        actionManager.QueueAction(
            new PurchaseCardAction(
                cardIdToBuy,
                inputCurrencyId,
                consumedCurrencyAmount,
                SavedOffer,
                currencyManager,
                timerService,
                animatedPurchaseCard
            )
        );
        onCardPurchased?.Invoke();
    }

    private IEnumerator Request()
    {
        for (var attempt = 1; attempt <= MostAttempts; attempt++)
        {
            // The server rolls for the season that it knows, and learns of a new season with the first save.
            yield return new Until(() => actionManager is not BackendActionManager { IsProcessingRequest: true });

            var answered = false;
            DiceBag? bag = null;
            backendManager.MakeServiceCallAsync(
                GET_DICE_BAG,
                new Dictionary<string, string>(),
                reply => (answered, bag) = (true, new DiceBag(reply)),
                (error, message) =>
                {
                    Log.Error($"Bad DiceBag Request: message: {message} error: {error}");
                    answered = true;
                }
            );
            yield return new Until(() => answered);

            if (
                bag is { isEmpty: false }
                && (bag.episodeId.Length == 0 || bag.episodeId == content?.currentEpisode?.seasonData.id)
            )
            {
                HandleBagReceived(bag);
                yield break;
            }

            yield return new Seconds(SecondsBetweenAttempts);
        }

        isRequesting = false;
    }

    private void HandleBagReceived(DiceBag bag)
    {
        (diceBag, isRequesting) = (bag, false);
        RefreshPurchasableCards(Now, forceRefresh: false);
    }

    private void StartRefresh(long timestamp, long timeCheat)
    {
        if (diceBag is null)
        {
            RequestNewDiceBag();
        }
        else if (!isRefreshing)
        {
            isRefreshing = true;
            season.Run(CardRefreshAndPollForRefill(timestamp, timeCheat));
        }
    }

    private IEnumerator CardRefreshAndPollForRefill(long timestamp, long timeCheat)
    {
        var picked = new List<string>();
        for (var pops = 0; pops < MAX_DICEBAG_POLLING_AMOUNT && picked.Count < MAX_PURCHASABLE_CARDS_AMOUNT; pops++)
        {
            if (diceBag!.NeedsRefill)
            {
                // The server deals the next cards once it knows that the last are on sale.
                (actionManager as BackendActionManager)?.TryProcessQueue(null);
                RequestNewDiceBag();
            }

            while (diceBag.NeedsRefill && isRequesting)
            {
                yield return null;
                timestamp = Now; // the computer may have slept for hours
            }

            if (diceBag.NeedsRefill)
            {
                isRefreshing = false; // no bag came: the old offer stays, and is still due
                yield break;
            }

            if (GetRewardResults() is not [{ currencyId: var id }, ..])
                break;
            if (!picked.Contains(id) && currencyManager.IsVantorCurrency(id) && currencyManager.IsUnlocked(id))
                picked.Add(id);
        }

        (purchasableCardIds, isRefreshing, timeOfCheat) = (picked, false, timeCheat);
        if (!IsDrawnByCheat)
            PutOnSale(timestamp);
        onCardsRefreshed?.Invoke([.. picked]);
    }

    private void PutOnSale(long timestamp)
    {
        timeOfCheat = REFRESH_CARD_CHEAT_DISABLED;
        actionManager.QueueAction(new RefreshPurchasableCardsAction(Content, [.. purchasableCardIds], timestamp));
    }
}
