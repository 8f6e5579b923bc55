namespace Vantor;

/// <summary>Pays copies of some card of a rarity and a kind.</summary>
[DataProviderGenerator("TypeRarityCurrencyRewardData", automap: true)]
public sealed class TypeRarityCurrencyRewardData : RarityCurrencyRewardData, IVantorStaticData
{
    public TypeRarityCurrencyRewardData() { }

    public TypeRarityCurrencyRewardData(
        string id,
        string dataName,
        string rarityId,
        double min,
        double max,
        VantorCurrencyType currencyType
    )
        : base(id, rarityId, min, max)
    {
        this.dataName = dataName;
        this.currencyType = currencyType;
    }

    public TypeRarityCurrencyRewardData(TypeRarityCurrencyRewardData other)
        : base(other)
    {
        dataName = other.dataName;
        currencyType = other.currencyType;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public VantorCurrencyType currencyType { get; }

    public static new TypeRarityCurrencyRewardData Create() => new();

    public override IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new TypeRarityCurrencyReward(this, (VantorCurrencyManager)currencyManager);
}
