namespace Vantor;

/// <summary>A crate: it pays one of the items of each slot.</summary>
[GuidReferenceable(typeof(IRewardData))]
[DataProviderGenerator(mode: GeneratorMode.CSV)]
public class GachaRewardData : IGachaData
{
    public GachaRewardData()
        : this("", [], false) { }

    public GachaRewardData(string id, GachaSlot[] gachaSlots, bool isContentSpecific)
    {
        this.id = id;
        this.gachaSlots = gachaSlots;
        this.isContentSpecific = isContentSpecific;
    }

    public GachaRewardData(GachaRewardData other)
        : this(NewId.Text(), other.gachaSlots, other.isContentSpecific) { }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public GachaSlot[] gachaSlots { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isContentSpecific { get; }

    public static GachaRewardData Create() => new(new GachaRewardData());

    public ISavedData CreateSavedData() => throw new NotImplementedException("A crate has no saved state.");

    public virtual IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new GachaReward(this, actionManager);
}
