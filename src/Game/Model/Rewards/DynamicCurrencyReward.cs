namespace Vantor;

/// <summary>Pays a whole amount that follows the player's income; the action that claims it credits it.</summary>
public sealed class VantorDynamicCurrencyReward(
    DynamicCurrencyRewardData data,
    IDataManager dataManager,
    ICurrencyManager currencyManager,
    IEconomy economy,
    IUserData userData
) : DynamicCurrencyReward(data, dataManager, currencyManager, economy, userData), IVantorReward
{
    private readonly Func<double> income = () => AutomatedIncome.PerSecond(userData, dataManager, economy);
    private readonly DynamicCurrencyRewardData data = data;

    /// <summary>Does nothing: the payout needs a handler that credits it.</summary>
    public override void Claim() { }

    /// <param name="onRewardsPayout">receives the payout</param>
    /// <param name="timestamp">not needed: nothing is left to chance</param>
    public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp) => Claim(onRewardsPayout);

    public void Claim(RewardPayoutHandler? onRewardsPayout)
    {
        var earned = Math.Round(income() * data.secondsOfPayout, MidpointRounding.AwayFromZero);
        onRewardsPayout?.Invoke([new(data.currencyId, Math.Max(earned, data.fallbackAmount))]);
    }
}

/// <summary>Pays what the automated schemes earn in some time.</summary>
public class DynamicCurrencyReward(
    DynamicCurrencyRewardData data,
    IDataManager dataManager,
    ICurrencyManager currencyManager,
    IEconomy economy,
    IUserData userData
) : IReward
{
    public IRewardData rewardData => data;

    public virtual void Claim() =>
        currencyManager.AddCurrencyAmount(data.currencyId, data.GetAmount(userData, dataManager, economy));
}

/// <summary>Pays what the automated schemes earn in a number of seconds, at least a fixed amount.</summary>
[GuidReferenceable(typeof(IRewardData))]
[DataProviderGenerator(mode: GeneratorMode.CSV)]
public class DynamicCurrencyRewardData : IRewardData
{
    public DynamicCurrencyRewardData()
        : this(NewId.Text(), "", 0, 0) { }

    public DynamicCurrencyRewardData(string id, string currencyId, double secondsOfPayout, double fallbackAmount)
    {
        this.id = id;
        this.currencyId = currencyId;
        this.secondsOfPayout = secondsOfPayout;
        this.fallbackAmount = fallbackAmount;
    }

    public DynamicCurrencyRewardData(DynamicCurrencyRewardData other)
        : this(NewId.Text(), other.currencyId, other.secondsOfPayout, other.fallbackAmount) { }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double secondsOfPayout { get; }

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double fallbackAmount { get; }

    public virtual bool isContentSpecific => false;

    public static DynamicCurrencyRewardData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException("A reward has no saved state.");

    public double GetAmount(IUserData userData, IDataManager dataManager, IEconomy economy) =>
        Math.Max(fallbackAmount, AutomatedIncome.PerSecond(userData, dataManager, economy) * secondsOfPayout);

    public virtual IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new DynamicCurrencyReward(this, dataManager, currencyManager, economy, userData);
}

/// <summary>
/// A <see cref="DynamicCurrencyRewardData"/> with its row name in the content sheets, credited by the action that claims it.
/// </summary>
[DataProviderGenerator("DynamicCurrencyRewardData", automap: true)]
public sealed class VantorDynamicCurrencyRewardData : DynamicCurrencyRewardData, IVantorStaticData
{
    public VantorDynamicCurrencyRewardData() { }

    public VantorDynamicCurrencyRewardData(
        string id,
        string currencyId,
        double secondsOfPayout,
        double fallbackAmount,
        string dataName
    )
        : base(id, currencyId, secondsOfPayout, fallbackAmount)
    {
        this.dataName = dataName;
    }

    public VantorDynamicCurrencyRewardData(VantorDynamicCurrencyRewardData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorDynamicCurrencyRewardData Create() => new();

    public override IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new VantorDynamicCurrencyReward(this, dataManager, currencyManager, economy, userData);
}
