namespace Vantor;

public sealed class BundleReward(BundleRewardData data) : IVantorReward, IReward
{
    public IRewardData rewardData => data;

    /// <summary>Only a claim with its time pays.</summary>
    public void Claim() { }

    /// <summary>Only a claim with its time pays.</summary>
    public void Claim(RewardPayoutHandler? onRewardsPayout) { }

    public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp) =>
        onRewardsPayout?.Invoke([.. data.rewards.Select(item => new RewardResult(item.rewardId, item.amount))]);
}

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

    [field: CSVDataProviderProperty("items"), FlatBufferProviderProperty("Items", write: "itemsOffset", overrideVector: "Items")]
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

/// <summary>One line of a bundle: an amount of the currency whose id is the kind followed by the number.</summary>
[DataProviderGenerator]
public sealed class BundleRewardItem : IVantorStaticData
{
    public BundleRewardItem() { }

    public BundleRewardItem(string itemId, string rewardType, double amount, string dataName = "")
    {
        id = itemId;
        this.rewardType = rewardType;
        this.amount = amount;
        this.dataName = dataName;
    }

    [field:
        CSVDataProviderProperty("itemId", forceBasicString: true, overrideFieldName: "itemId"),
        FlatBufferProviderProperty("ItemId", write: "itemIdOffset")
    ]
    public string id { get; } = "";

    [field: FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double amount { get; }

    [field: CSVDataProviderProperty("type", forceBasicString: true), FlatBufferProviderProperty("Type", write: "typeOffset")]
    public string rewardType { get; } = "";

    public string rewardId => rewardType + id;

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A reward has no saved state.");
}
