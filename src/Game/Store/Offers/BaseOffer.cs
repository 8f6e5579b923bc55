namespace Vantor;

/// <summary>An offer in the running game: it decides when it begins, and knows how long it lasts.</summary>
public class BaseOffer
{
    private readonly OfferManager offerManager;

    private BaseOffer(BaseOfferData offerData, OfferManager offerManager)
    {
        (this.offerData, this.offerManager) = (offerData, offerManager);
        endTime = EndFromNow();
    }

    public BaseOfferData offerData { get; }

    /// <summary>Unix seconds.</summary>
    public long startTime => offerData.startTime;

    /// <summary>Unix milliseconds; -1 once it has ended and may begin again.</summary>
    public long endTime { get; private set; }

    /// <summary>In milliseconds.</summary>
    public long timeLeft => endTime - Now;

    /// <summary>
    /// True if the offer ran out during a purchase in the app store. That purchase must not count for the offer's next run.
    /// </summary>
    public bool pendingExpiredTransaction { get; set; }

    public int purchaseCount { get; private set; }

    public int activationCount { get; private set; }

    public bool requirementsMet { get; private set; }

    public OfferSavedData? offerSavedData => offerManager.content?.vantorContentSavedData.GetOfferSavedData(offerData.id);

    private long Now => offerManager.timerService.GetUnixTimeStampInMilliseconds();

    private bool IsUsedUp => offerSavedData is { } saved && (saved.IsSoldOut(offerData) || saved.HasNoActivationLeft(offerData));

    /// <summary>At their last level, more copies do nothing.</summary>
    private bool HasOnlyFinishedCards =>
        offerManager.cards is { } cards
        && offerManager.dataManager.GetData<IRewardData>(offerData.rewardId) is BundleRewardData { rewards: [_, ..] items }
        && items.All(item => cards.FindCard(item.rewardId) is { isMaxLevel: true });

    public static BaseOffer Create(BaseOfferData record, OfferManager manager) => new(record, manager);

    /// <summary>
    /// Begins the offer if it may, or lets a running one last longer. The time of one that isn't running hasn't begun, however
    /// long the game has been open.
    /// </summary>
    public void Evaluate()
    {
        var isOver = offerManager.IsRunning(this) ? HasExpired() : offerData.endTime > 0 && Now >= offerData.endTime * 1000;
        if (isOver || (startTime != -1 && Now / 1000 < startTime))
        {
            offerManager.DisableOffer(this);
            return;
        }

        requirementsMet = offerData.conditionIds.Length > 0 && offerData.conditionIds.All(Holds);
        if (!requirementsMet || !offerData.isActive || IsUsedUp || HasOnlyFinishedCards)
            return;

        endTime = EndFromNow();
        if (!HasExpired())
            offerManager.EnableOffer(this);
    }

    public bool HasExpired() => timeLeft < 1;

    public bool IsStillValid() => !HasExpired() && !HasReachedPurchaseCount() && !HasOnlyFinishedCards;

    public bool HasReachedPurchaseCount()
    {
        if (offerData.purchaseLimit == -1 || offerSavedData is not { } saved)
            return false;

        purchaseCount = saved.purchaseCount;
        return purchaseCount >= offerData.purchaseLimit;
    }

    public void LoadSavedData()
    {
        if (offerSavedData is { } saved)
            (endTime, purchaseCount, activationCount) = (saved.expiry, saved.purchaseCount, saved.activationCount);
    }

    /// <summary>The purchase's action has counted it already.</summary>
    public void Purchase()
    {
        if (offerData.isPremium)
            throw new NotSupportedException("Purchase was called on a Premium offer, please use PurchasePremium");

        purchaseCount = offerSavedData?.purchaseCount ?? purchaseCount;
    }

    /// <summary>The goods of a purchase for pocket money have arrived.</summary>
    public void PurchasePremium()
    {
        if (!offerData.isPremium)
            throw new NotSupportedException("PurchasePremium was called on a NonPremium offer, please use Purchase");

        if (!pendingExpiredTransaction && offerSavedData is { expiry: >= 0 } saved)
            saved.Purchase();
        pendingExpiredTransaction = false;
        purchaseCount = offerSavedData?.purchaseCount ?? purchaseCount;
        offerManager.CheckEnabledOffers();
    }

    private long EndFromNow() => offerData.endTime > 0 ? offerData.endTime * 1000 : Now + offerData.duration * 1000;

    private bool Holds(string conditionId) =>
        offerManager.dataManager.GetData<IOfferConditionData>(conditionId).CreateOfferCondition(offerManager).Evaluate();
}

/// <summary>How often an offer has begun and was bought, and when it ends. -1 stands for a number that isn't kept.</summary>
public sealed class OfferSavedData(string productId, int purchaseCount, int activationCount, long expiry)
{
    public string productId { get; } = productId;

    public int purchaseCount { get; private set; } = purchaseCount;

    public int activationCount { get; private set; } = activationCount;

    /// <summary>Unix milliseconds; 0 for an offer without end.</summary>
    public long expiry { get; private set; } = expiry;

    /// <summary>The offer is gone; only the number of its activations is kept.</summary>
    public bool markForDeletion { get; private set; } = purchaseCount < 0;

    /// <summary>It may not begin again, nor last longer than its <see cref="expiry"/>.</summary>
    public bool HasNoActivationLeft(BaseOfferData offer) => offer.maxActivations >= 0 && activationCount >= offer.maxActivations;

    public bool IsSoldOut(BaseOfferData offer) => offer.purchaseLimit >= 0 && purchaseCount >= offer.purchaseLimit;

    public void Reactivate(long expiry)
    {
        markForDeletion = false;
        purchaseCount = 0;
        this.expiry = expiry;
    }

    public void MarkForDeletion()
    {
        markForDeletion = true;
        purchaseCount = -1;
        expiry = -1;
    }

    public void Purchase() => purchaseCount++;

    public void IncrementActivations() => activationCount = Math.Max(activationCount, 0) + 1;
}
