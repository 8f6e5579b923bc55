namespace Vantor;

/// <summary>A crate: it pays one of the items of each slot.</summary>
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

    public string id { get; }

    public GachaSlot[] gachaSlots { get; }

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
