/*
 * Keeps the saved progress of one content and moves it into and out of the key-value save. Plain
 * fields and the incrementing products pass through Exchange, which serves reading, writing and
 * removing alike. Offers go beside it, in Load and Save, because the save holds numbers only for
 * offers that have appeared. Init has to supply the clock before the remaining ad multiplier time
 * can be anything but 0. Times come in from the callers; the setters don't ask the clock
 * themselves.
 */
namespace Vantor;

/// <summary>
/// What the main game or one event remembers of its player beside the seasons: crates, ads, store and offers. All times
/// are Unix milliseconds.
/// </summary>
public class VantorContentSavedData : ContentSavedData
{
    /// <summary>
    /// These texts are parts of the keys in players' saves. If one changes, the stored value isn't
    /// found any more and the field loads as 0 or false.
    /// </summary>
    public const string TIMER_GACHA = "lastTimerGacha";
    public const string TIMER_AD_MULTIPLIER = "adMultiplierEndTime";
    public const string NEXT_CURRENCY_AD_TIME = "nextCurrencyAdTime";
    public const string CURRENCY_ADS_ENDED = "currencyAdsEnded";
    public const string LAST_PURCHASABLE_CARDS_REFRESH_TIME = "lastPurchasableCardsRefresh";
    public const string TOTAL_SEASONS_COMPLETED = "totalSeasonsCompleted";
    public const string TIMER_GACHA_ENABLED = "timerGachaEnabled";
    public const string AUTOMATION_ENABLED = "automationEnabled";
    public const string INCREMENTING_PRODUCT_LAST_RESET_TIME = "lastResetTime";
    public const string INCREMENTING_PRODUCT_PURCHASE_AMOUNT = "purchaseAmount";

    private const string OfferPurchaseCount = "purchaseCount";
    private const string OfferActivationCount = "activationCount";
    private const string OfferExpiry = "expiry";

    /// <summary>
    /// The offers that Load looks for. The save holds no list of its own, so an offer whose id is
    /// missing here isn't loaded.
    /// </summary>
    private readonly string[] offerIds = [];
    private ITimerService? timerService;

    public VantorContentSavedData() { }

    public VantorContentSavedData(
        bool hasStarted,
        int[] playthroughAmounts,
        int currentPlaythroughIndex,
        long timerGachaLastOpenedTime,
        long adMultiplierEndTime,
        string[] incrementingProductIds,
        string[] activeOfferIds,
        long lastPurchasableCardsRefresh
    )
        : base(hasStarted, playthroughAmounts, currentPlaythroughIndex)
    {
        this.timerGachaLastOpenedTime = timerGachaLastOpenedTime;
        this.adMultiplierEndTime = adMultiplierEndTime;
        // The records exist from the start, since Exchange fills only those in this array and
        // nothing adds to it later.
        incrementingProductSavedDatas = Array.ConvertAll(incrementingProductIds, id => new IncrementingProductSavedData(
            id,
            0,
            0
        ));
        offerIds = activeOfferIds;
        this.lastPurchasableCardsRefresh = lastPurchasableCardsRefresh;
    }

    /// <summary>
    /// Ascension isn't named, so this state outlasts the end of a season.
    /// </summary>
    public override GameStateChange statesToDeleteSavedDataOn => GameStateChange.ContentSwitch;

    public long timerGachaLastOpenedTime { get; private set; }

    public long adMultiplierEndTime { get; private set; }

    /// <summary>From when the next ad pays currency; the game server sets it.</summary>
    public long nextCurrencyAdTime { get; private set; }

    /// <summary>How many offers of currency for an ad the player has taken or thrown away.</summary>
    public int currencyAdsEnded { get; private set; }

    public long lastPurchasableCardsRefresh { get; private set; }

    public int totalSeasonsCompleted { get; private set; }

    public bool timerGachaEnabled { get; private set; }

    public bool automationEnabled { get; private set; }

    public IncrementingProductSavedData[] incrementingProductSavedDatas { get; } = [];

    public IReadOnlyList<OfferSavedData> offerSavedDatas => offers;

    /// <summary>-1 while no slot is played.</summary>
    public int currentSeasonPlaythroughCount => IsPlayingASlot ? playthroughAmounts[currentSeasonIndex] : -1;

    /// <summary>
    /// With the end at 10000 and the clock at 7000 this gives 3000, and at 12000 it gives 0. Before
    /// Init the end is subtracted from itself, which gives 0 too.
    /// </summary>
    public long remainingVideoAdMultiplierDuration =>
        Math.Max(0, adMultiplierEndTime - (timerService?.GetUnixTimeStampInMilliseconds() ?? adMultiplierEndTime));

    private List<OfferSavedData> offers { get; set; } = [];

    public void Init(ITimerService timerService) => this.timerService = timerService;

    public void IncrementTotalSeasonsCompleted() => totalSeasonsCompleted++;

    public void SetLastPurchasableCardsRefreshTime(long time) => lastPurchasableCardsRefresh = time;

    public void SetNextCurrencyAdTime(long time) => nextCurrencyAdTime = time;

    public void EndCurrencyAd(long nextTime) => (nextCurrencyAdTime, currencyAdsEnded) = (nextTime, currencyAdsEnded + 1);

    public void SetLastOpenedTime(long time) => timerGachaLastOpenedTime = time;

    public void SetTimerGacha(long time) => timerGachaLastOpenedTime = time;

    public void SetTimerGachaEnabled(bool isEnabled) => timerGachaEnabled = isEnabled;

    public void SetAutomationEnabled(bool isEnabled) => automationEnabled = isEnabled;

    /// <summary>
    /// Sets the end outright, while the overload with a duration extends a running multiplier.
    /// There, an end of 10000, a time of 8000, a duration of 5000 and a maximum of 6000 give the
    /// smaller of 14000 and 15000, so 14000.
    /// </summary>
    public void SetVideoAdMultiplierTime(long timestamp) => adMultiplierEndTime = timestamp;

    /// <summary>Another ad adds to what is left, up to the longest duration from now on.</summary>
    public void SetVideoAdMultiplierTime(long timestamp, long duration, long maxDuration) =>
        adMultiplierEndTime =
            timestamp < adMultiplierEndTime
                ? Math.Min(timestamp + maxDuration, adMultiplierEndTime + duration)
                : timestamp + duration;

    /// <summary>
    /// Null for a product that the constructor wasn't given.
    /// </summary>
    public IncrementingProductSavedData? GetIncrementingProductSavedData(string productId) =>
        Array.Find(incrementingProductSavedDatas, product => product.productId == productId);

    /// <param name="productId">the product bought</param>
    /// <param name="time">when it was bought</param>
    /// <param name="reset">a new price period begins with this purchase</param>
    public void PurchaseIncrementingProduct(string productId, long time, bool reset)
    {
        var product = GetIncrementingProductSavedData(productId);
        // The reset comes first, so that this purchase belongs to the new period. An unknown
        // product is passed over silently.
        if (reset)
            product?.Reset(time);
        product?.Purchase();
    }

    public void ResetIncrementingProducts(long time)
    {
        foreach (var product in incrementingProductSavedDatas)
            product.Reset(time);
    }

    public OfferSavedData? GetOfferSavedData(string productId) => offers.Find(offer => offer.productId == productId);

    /// <summary>A new state isn't kept before the offer is activated.</summary>
    public OfferSavedData GetOrCreateOfferSavedData(BaseOfferData data, long timestamp) =>
        GetOfferSavedData(data.id) ?? new(data.id, 0, data.maxActivations < 0 ? -1 : 0, EndOf(data, timestamp));

    /// <summary>
    /// Takes up an offer again or begins a new one. An offer that is already active and unmarked
    /// keeps its expiry, but its activation is still counted if activations are limited.
    /// </summary>
    public void ActivateOffer(BaseOfferData data, long timestamp)
    {
        var state = GetOrCreateOfferSavedData(data, timestamp);
        if (state.markForDeletion)
            state.Reactivate(EndOf(data, timestamp));
        // A state that was just created isn't in the list yet; without this it would be lost and
        // never saved.
        if (!offers.Contains(state))
            offers.Add(state);
        // A negative maximum means that activations aren't counted: the count stays at the -1 it
        // was created with.
        if (data.maxActivations >= 0)
            state.IncrementActivations();
    }

    /// <summary>
    /// The marked state stays in the list, where a later ActivateOffer finds and reactivates it.
    /// For an offer without a state only a temporary object is marked, so nothing changes.
    /// </summary>
    public void DeactivateOffer(BaseOfferData data, long timestamp) =>
        GetOrCreateOfferSavedData(data, timestamp).MarkForDeletion();

    public override void Load(string id, IKeyValueGameSave gameSave)
    {
        base.Load(id, gameSave);
        // LoadOffer returns null for an offer that isn't in the save, and OfType drops those. The
        // list is replaced, so loading again doesn't double the offers.
        offers = [.. offerIds.Select(offer => LoadOffer(id, offer, gameSave)).OfType<OfferSavedData>()];
    }

    public override void Save(string id, IKeyValueGameSave gameSave)
    {
        // The mark has to be read before base.Save, which clears it.
        if (!markedForDeletion)
            foreach (var offer in offers)
            {
                WriteOfferNumber(Key(id, offer.productId, OfferActivationCount), offer.activationCount, 1, gameSave);
                // A count of 0 is written here, unlike for activations. An offer with uncounted
                // activations and no purchase would otherwise leave no count behind, and LoadOffer
                // would take it for absent.
                WriteOfferNumber(Key(id, offer.productId, OfferPurchaseCount), offer.purchaseCount, 0, gameSave);
                WriteOfferNumber(Key(id, offer.productId, OfferExpiry), offer.expiry, 0, gameSave);
            }

        base.Save(id, gameSave);
    }

    /// <summary>
    /// When reading, the passed value is ignored and a missing key gives 0 or false, even where the
    /// constructor set something else. When writing or removing, the same value comes back, so the
    /// assignment changes nothing.
    /// </summary>
    protected override void Exchange(SavedFields fields)
    {
        base.Exchange(fields);
        timerGachaLastOpenedTime = fields.Long(TIMER_GACHA, timerGachaLastOpenedTime);
        adMultiplierEndTime = fields.Long(TIMER_AD_MULTIPLIER, adMultiplierEndTime);
        nextCurrencyAdTime = fields.Long(NEXT_CURRENCY_AD_TIME, nextCurrencyAdTime);
        currencyAdsEnded = fields.Int(CURRENCY_ADS_ENDED, currencyAdsEnded);
        lastPurchasableCardsRefresh = fields.Long(LAST_PURCHASABLE_CARDS_REFRESH_TIME, lastPurchasableCardsRefresh);
        totalSeasonsCompleted = fields.Int(TOTAL_SEASONS_COMPLETED, totalSeasonsCompleted);
        timerGachaEnabled = fields.Bool(TIMER_GACHA_ENABLED, timerGachaEnabled);
        automationEnabled = fields.Bool(AUTOMATION_ENABLED, automationEnabled);
        // The product's id becomes part of the key, which keeps the equally named fields of
        // several products apart.
        foreach (var product in incrementingProductSavedDatas)
            product.Exchange(fields.In(product.productId));
    }

    /// <summary>
    /// The content gives seconds, the save keeps milliseconds. A fixed end wins over a duration: an
    /// endTime of 1700 gives 1700000, while a duration of 60 from 5000 gives 65000. With neither,
    /// the result is 0.
    /// </summary>
    private static long EndOf(BaseOfferData data, long timestamp)
    {
        if (data.endTime > 0)
            return data.endTime * 1000;
        return data.duration >= 1 ? timestamp + data.duration * 1000 : 0;
    }

    private static string Key(string id, string productId, string field) =>
        SavedDataUtilities.GetKey(SavedDataUtilities.GetKey(id, productId), field);

    private static OfferSavedData? LoadOffer(string id, string offerId, IKeyValueGameSave gameSave)
    {
        var purchaseCount = ReadOfferNumber(Key(id, offerId, OfferPurchaseCount), gameSave);
        var activationCount = ReadOfferNumber(Key(id, offerId, OfferActivationCount), gameSave);
        var expiry = ReadOfferNumber(Key(id, offerId, OfferExpiry), gameSave);
        // One stored count is enough to prove that the offer has appeared; an expiry alone isn't.
        return purchaseCount < 0 && activationCount < 0 ? null : new(offerId, (int)purchaseCount, (int)activationCount, expiry);
    }

    /// <summary>Most offers never appear: their defaults are taken out again, or they would fill the save.</summary>
    private static long ReadOfferNumber(string key, IKeyValueGameSave gameSave)
    {
        // The default is -1 because 0 is a valid stored number, and LoadOffer must tell the two
        // apart.
        var value = gameSave.GetLong(key, -1);
        if (value < 0)
            gameSave.RemoveLongKey(key);
        return value;
    }

    /// <summary>
    /// Below the least value the key is removed rather than left alone, or an older number would
    /// come back at the next Load.
    /// </summary>
    private static void WriteOfferNumber(string key, long value, long least, IKeyValueGameSave gameSave)
    {
        if (value >= least)
            gameSave.SetLong(key, value);
        else
            gameSave.RemoveLongKey(key);
    }
}
