namespace Vantor;

/// <summary>A crate of the game. What it pays was rolled by the game server and waits in its dice bag.</summary>
[DataProviderGenerator("VantorGachaRewardData", automap: true)]
public class VantorGachaRewardData : GachaRewardData, IVantorStaticData
{
    public VantorGachaRewardData() { }

    public VantorGachaRewardData(
        string id,
        string dataName,
        GachaSlot[] gachaSlots,
        bool isContentSpecific,
        string[] highlightedCards,
        string[] highlightedCurrencies
    )
        : base(id, gachaSlots, isContentSpecific)
    {
        this.dataName = dataName;
        this.highlightedCards = highlightedCards;
        this.highlightedCurrencies = highlightedCurrencies;
    }

    public VantorGachaRewardData(VantorGachaRewardData other)
        : base(other)
    {
        dataName = other.dataName;
        highlightedCards = other.highlightedCards;
        highlightedCurrencies = other.highlightedCurrencies;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    /// <summary>The cards shown on the crate's tile in the store.</summary>
    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string[] highlightedCards { get; } = [];

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string[] highlightedCurrencies { get; } = [];

    /// <summary>The currency whose power bonus the crate pays on top; none for most crates.</summary>
    public virtual string? bonusRewardCurrencyId => null;

    public static new VantorGachaRewardData Create() => new(new VantorGachaRewardData());

    /// <summary>The player's own crate, with a bag of results that the game server fills.</summary>
    public virtual VantorGachaReward CreateReward(
        IActionManager actionManager,
        VantorCurrencyManager currencyManager,
        ITimerService timerService,
        VantorEconomy economy,
        VantorRewardManager rewardManager,
        IBackendManager backendManager
    ) => new VantorGachaReward(this, actionManager, currencyManager, timerService, economy, rewardManager, backendManager);
}
