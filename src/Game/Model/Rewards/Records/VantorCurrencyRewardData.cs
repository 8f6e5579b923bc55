namespace Vantor;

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
