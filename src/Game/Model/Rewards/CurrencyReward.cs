namespace Vantor;

/// <summary>Pays an amount between two bounds; the action that claims it credits it.</summary>
public sealed class VantorCurrencyReward(CurrencyRewardData data, ICurrencyManager currencyManager)
    : CurrencyReward(data, currencyManager),
        IVantorReward,
        IUnlockable
{
    private readonly CurrencyRewardData data = data;
    private readonly VantorCurrencyManager currencyManager = (VantorCurrencyManager)currencyManager;

    /// <summary>Does nothing: the payout needs a handler that credits it.</summary>
    public override void Claim() { }

    public void Claim(RewardPayoutHandler? onRewardsPayout) => Pay(onRewardsPayout, data.min);

    public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp) =>
        Pay(onRewardsPayout, VantorRandomizer.Randomize(data.min, data.max, timestamp));

    public bool IsLocked() => !currencyManager.IsUnlocked(data.currencyId);

    private void Pay(RewardPayoutHandler? onRewardsPayout, double amount)
    {
        RewardBounds.Check(data, amount);
        onRewardsPayout?.Invoke([new(data.currencyId, amount)]);
    }
}

public class CurrencyReward(CurrencyRewardData data, ICurrencyManager currencyManager) : IReward
{
    public IRewardData rewardData => data;

    public virtual void Claim() => currencyManager.AddCurrencyAmount(data.currencyId, data.min);
}

/// <summary>Pays an amount of one currency.</summary>
[GuidReferenceable(typeof(IRewardData))]
public class CurrencyRewardData : IRangeRewardData
{
    public CurrencyRewardData()
        : this(NewId.Text(), "", 0, 0) { }

    public CurrencyRewardData(string id, string currencyId, double min, double max)
    {
        this.id = id;
        this.currencyId = currencyId;
        this.min = min;
        this.max = max;
    }

    public CurrencyRewardData(CurrencyRewardData other)
        : this(NewId.Text(), other.currencyId, other.min, other.max) { }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; }

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double min { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double max { get; }

    public virtual bool isContentSpecific => false;

    public static CurrencyRewardData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException("A reward has no saved state.");

    public virtual IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new CurrencyReward(this, currencyManager);
}

/// <summary>
/// A <see cref="CurrencyRewardData"/> with its row name in the content sheets, credited by the action that claims it.
/// </summary>
[DataProviderGenerator("CurrencyRewardData", automap: true)]
public sealed class VantorCurrencyRewardData : CurrencyRewardData, IVantorStaticData
{
    public VantorCurrencyRewardData() { }

    public VantorCurrencyRewardData(string id, string currencyId, double min, double max, string dataName)
        : base(id, currencyId, min, max)
    {
        this.dataName = dataName;
    }

    public VantorCurrencyRewardData(VantorCurrencyRewardData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public override bool isContentSpecific => true;

    public static new VantorCurrencyRewardData Create() => new();

    public override IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new VantorCurrencyReward(this, currencyManager);
}
