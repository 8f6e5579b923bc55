namespace Vantor;

/// <summary>A crate of the game. What it pays was rolled by the game server and waits in its dice bag.</summary>
[DataProviderGenerator("VantorGachaRewardData", automap: true)]
public class VantorGachaRewardData : GachaRewardData, IVantorStaticData
{
    public VantorGachaRewardData() { }

    public VantorGachaRewardData(
        string id,
        string dataName,
        GachaSlot[] gachaSlots,
        bool isContentSpecific,
        string[] highlightedCards,
        string[] highlightedCurrencies
    )
        : base(id, gachaSlots, isContentSpecific)
    {
        this.dataName = dataName;
        this.highlightedCards = highlightedCards;
        this.highlightedCurrencies = highlightedCurrencies;
    }

    public VantorGachaRewardData(VantorGachaRewardData other)
        : base(other)
    {
        dataName = other.dataName;
        highlightedCards = other.highlightedCards;
        highlightedCurrencies = other.highlightedCurrencies;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    /// <summary>The cards shown on the crate's tile in the store.</summary>
    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string[] highlightedCards { get; } = [];

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string[] highlightedCurrencies { get; } = [];

    /// <summary>The currency whose power bonus the crate pays on top; none for most crates.</summary>
    public virtual string? bonusRewardCurrencyId => null;

    public static new VantorGachaRewardData Create() => new(new VantorGachaRewardData());

    /// <summary>The player's own crate, with a bag of results that the game server fills.</summary>
    public virtual VantorGachaReward CreateReward(
        IActionManager actionManager,
        VantorCurrencyManager currencyManager,
        ITimerService timerService,
        VantorEconomy economy,
        VantorRewardManager rewardManager,
        IBackendManager backendManager
    ) => new VantorGachaReward(this, actionManager, currencyManager, timerService, economy, rewardManager, backendManager);

    /// <summary>What the power bonus adds now; <see cref="RewardResult.none"/> for most crates.</summary>
    public RewardResult GetBonus(VantorCurrencyManager currencyManager, VantorEconomy economy, ISeason? season)
    {
        if (season is null || bonusRewardCurrencyId is not { } id || currencyManager.GetCurrencyBonusData(id) is not { } bonus)
            return RewardResult.none;

        var power = economy.GetCurrencyPowerInfo(season, VantorEconomy.CATEGORY_BEER_POWER, bonus.currencyId, "", true);
        return power.bonus > 0 ? new(bonus.currencyId, power.bonus) : RewardResult.none;
    }

    /// <summary>Rolls one item for each slot without the server; the same token gives the same items.</summary>
    /// <param name="filter">What it rejects keeps its weight, so a roll may find nothing.</param>
    /// <exception cref="InvalidOperationException">The roll of a slot came to no item.</exception>
    public GachaItem[] GetGachaItems(
        long randomToken,
        IRewardManager rewardManager,
        VantorCurrencyManager currencyManager,
        FilterReward? filter = null
    )
    {
        return
        [
            .. gachaSlots.Select(
                (slot, number) =>
                    Roll(
                        Array.FindAll(slot.gachaItems, IsRollable),
                        randomToken * (VantorRandomizer.SEED_MODIFIER + number),
                        IsWanted
                    )
            ),
        ];

        IRewardData RewardOf(GachaItem item) => rewardManager.GetReward(item.rewardId).rewardData;

        bool IsRollable(GachaItem item) =>
            item.allowAsRandomReward
            || RewardOf(item) is not CurrencyRewardData reward
            || currencyManager.IsUnlocked(reward.currencyId);

        bool IsWanted(GachaItem item) => filter is null || filter(RewardOf(item));
    }

    private static GachaItem Roll(GachaItem[] items, long seed, Func<GachaItem, bool> isWanted)
    {
        var left = VantorRandomizer.Randomize(0, items.Sum(item => item.weight) - 1, seed);
        foreach (var item in items.Where(isWanted))
        {
            left -= item.weight;
            if (left < 0)
                return item;
        }

        throw new InvalidOperationException("The gacha reward was not able to be rolled");
    }
}
