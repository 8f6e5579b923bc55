using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Says whether a crate that is rolled without the server may pay this reward.</summary>
public delegate bool FilterReward(IRewardData rewardData);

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

    /// <summary>Called after a draw that emptied a slot: gets a new bag once the server knows of that draw.</summary>
    public Action? NewBagRequired { get; set; }

    /// <summary>Gets a new bag at once.</summary>
    public Action? ForceRequestNewDicebag { get; set; }

    /// <summary>Null until the server's first bag has arrived.</summary>
    public DiceBag? diceBag { get; private set; }

    /// <summary>How many results each slot has paid. The server may not know of the last ones yet, so the next bag leaves them out.</summary>
    public long Drawn
    {
        get => diceBag?.Drawn ?? field;
        set;
    }

    public bool NeedsNewBag => diceBag is { NeedsRefill: true };

    public bool WillNeedNewBag => diceBag is { WillNeedRefill: true };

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

    /// <inheritdoc cref="DiceBag.RefillDiceBag"/>
    public bool RefillDiceBag(JsonElement reply)
    {
        if (diceBag is not null)
            return diceBag.RefillDiceBag(reply);

        var first = new DiceBag(reply);
        diceBag = first.isEmpty ? null : first;
        return !first.isEmpty;
    }

    /// <summary>Draws one result for each slot, or a placeholder where the bag has nothing for the player.</summary>
    /// <param name="timestamp">not needed: the server has rolled the results</param>
    /// <param name="rewardManager">knows the running season</param>
    /// <param name="currencyManager">knows what the player can get</param>
    /// <param name="dependencies">for amounts that follow the player's income; the default leaves them open</param>
    /// <param name="singleRewardResultToUpdate">a placeholder, to draw from its slot alone; the default draws from all</param>
    /// <returns>Null without a bag.</returns>
    public RewardResult[]? GetRewardResults(
        long timestamp,
        IRewardManager rewardManager,
        VantorCurrencyManager currencyManager,
        DynamicCurrencyUpdateDependencies dependencies,
        RewardResult singleRewardResultToUpdate = default
    )
    {
        if (diceBag is null)
        {
            Log.Error($"DiceBag is not initialized for reward:{id}");
            return null;
        }

        var results = diceBag.PopRewardsFromBag(currencyManager, singleRewardResultToUpdate).ToArray();
        UpdateDynamicCurrencyValues(rewardManager, dependencies, results);
        if (NeedsNewBag)
            NewBagRequired?.Invoke();
        return results;
    }

    /// <summary>Replaces amounts that follow the player's income by what they come to now.</summary>
    public static void UpdateDynamicCurrencyValues(
        IRewardManager rewardManager,
        DynamicCurrencyUpdateDependencies dependencies,
        RewardResult[] results
    )
    {
        if (
            rewardManager is not VantorRewardManager { content.currentEpisode: { } episode }
            || dependencies is not { dataManager: not null, contentSavedData: not null, userData: not null }
        )
            return;

        var income = AutomatedIncome.PerSecond(episode.businesses);
        for (var i = 0; i < results.Length; i++)
        {
            var result = results[i];
            if (result.isDynamic)
                results[i] = new(result.currencyId, Math.Max(1 + income * result.secondsOfPayout, result.amount));
        }
    }

    /// <summary>What the power bonus adds now; <see cref="RewardResult.none"/> for most crates.</summary>
    public RewardResult GetBonus(VantorCurrencyManager currencyManager, VantorEconomy economy, ISeason? season)
    {
        if (season is null || bonusRewardCurrencyId is not { } id || currencyManager.GetCurrencyBonusData(id) is not { } bonus)
            return RewardResult.none;

        var power = economy.GetCurrencyPowerInfo(season, VantorEconomy.CATEGORY_BEER_POWER, bonus.currencyId, "", true);
        return power.bonus > 0 ? new(bonus.currencyId, power.bonus) : RewardResult.none;
    }

    /// <summary>
    /// Rolls one item for each slot without the server; the same token gives the same items. The game never does: what its
    /// crates pay is rolled by the server's CrateRoller.
    /// </summary>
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

    /// <summary>What it takes to calculate the player's income.</summary>
    public readonly record struct DynamicCurrencyUpdateDependencies(
        IDataManager? dataManager,
        VantorContentSavedData? contentSavedData,
        IUserData? userData
    );
}
