namespace Vantor;

/// <summary>Pays several currencies at once.</summary>
[DataProviderGenerator("BundleReward", automap: true)]
[GuidReferenceable(typeof(IRewardData))]
public sealed class BundleRewardData : IRewardData, IVantorStaticData
{
    public BundleRewardData()
        : this([], NewId.Text(), "", null) { }

    public BundleRewardData(BundleRewardItem[] rewards, string id, string dataName, string? assetName)
    {
        this.rewards = rewards;
        this.id = id;
        this.dataName = dataName;
        this.assetName = assetName;
    }

    public BundleRewardData(BundleRewardData other)
        : this(other.rewards, NewId.Text(), other.dataName, other.assetName) { }

    [field: CSVDataProviderProperty("items"), FlatBufferProviderProperty("Items")]
    public BundleRewardItem[] rewards { get; }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty]
    public string id { get; }

    [field: FlatBufferProviderProperty]
    public string dataName { get; }

    public string? assetName { get; }

    public bool isContentSpecific => false;

    public static BundleRewardData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException("A reward has no saved state.");

    public IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new BundleReward(this);
}
