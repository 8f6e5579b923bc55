namespace Vantor;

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
