namespace Vantor;

public sealed class PurchasedGachaReward(
    PurchasedGachaRewardData data,
    IActionManager actionManager,
    VantorCurrencyManager currencyManager,
    ITimerService timerService,
    VantorEconomy economy,
    VantorRewardManager rewardManager,
    IBackendManager backendManager
) : VantorGachaReward(data, actionManager, currencyManager, timerService, economy, rewardManager, backendManager);

/// <summary>A crate that is bought.</summary>
[DataProviderGenerator]
public sealed class PurchasedGachaRewardData : VantorGachaRewardData
{
    public PurchasedGachaRewardData()
        : this("", "", [], false, [], [], "", 0) { }

    public PurchasedGachaRewardData(
        string id,
        string dataName,
        GachaSlot[] gachaSlots,
        bool isContentSpecific,
        string[] highlightedCards,
        string[] highlightedCurrencies,
        string currencyId,
        int amount
    )
        : base(id, dataName, gachaSlots, isContentSpecific, highlightedCards, highlightedCurrencies)
    {
        this.currencyId = currencyId;
        this.amount = amount;
    }

    /// <summary>Unlike other records, the copy keeps the id.</summary>
    public PurchasedGachaRewardData(PurchasedGachaRewardData other)
        : this(
            other.id,
            other.dataName,
            other.gachaSlots,
            other.isContentSpecific,
            other.highlightedCards,
            other.highlightedCurrencies,
            other.currencyId,
            other.amount
        ) { }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public int amount { get; }

    public static new PurchasedGachaRewardData Create() => new(NewId.Text(), "", [], false, [], [], "", 0);

    public override VantorGachaReward CreateReward(
        IActionManager actionManager,
        VantorCurrencyManager currencyManager,
        ITimerService timerService,
        VantorEconomy economy,
        VantorRewardManager rewardManager,
        IBackendManager backendManager
    ) => new PurchasedGachaReward(this, actionManager, currencyManager, timerService, economy, rewardManager, backendManager);
}
