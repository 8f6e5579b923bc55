namespace Vantor;

/// <summary>Pays copies of some card of a rarity.</summary>
[GuidReferenceable(typeof(IRewardData))]
public class RarityCurrencyRewardData : IRangeRewardData
{
    public RarityCurrencyRewardData()
        : this(NewId.Text(), "", 0, 0) { }

    public RarityCurrencyRewardData(string id, string rarityId, double min, double max)
    {
        this.id = id;
        this.rarityId = rarityId;
        this.min = min;
        this.max = max;
    }

    public RarityCurrencyRewardData(RarityCurrencyRewardData other)
        : this(NewId.Text(), other.rarityId, other.min, other.max) { }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double min { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double max { get; }

    public virtual bool isContentSpecific => false;

    public static RarityCurrencyRewardData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException("A reward has no saved state.");

    public virtual IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new RarityCurrencyReward(this, currencyManager);
}
