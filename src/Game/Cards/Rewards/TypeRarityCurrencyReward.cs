using Tessaro.Engine;

namespace Vantor;

/// <summary>Pays some card of a rarity and a kind, and credits it. Claims with the same timestamp pay the same card.</summary>
public sealed class TypeRarityCurrencyReward(TypeRarityCurrencyRewardData data, VantorCurrencyManager currencyManager)
    : RarityCurrencyReward(data, currencyManager),
        IVantorReward
{
    private const string NeedsSeed = "Cannot reward a TypeRarityCurrencyReward without a seed";

    private readonly VantorCurrencyManager currencyManager = currencyManager;
    private readonly TypeRarityCurrencyRewardData data = data;
    private string[]? allowedCurrencyIdList;

    public override void Claim() => throw new NotSupportedException(NeedsSeed);

    public void Claim(RewardPayoutHandler? onRewardPayout) => throw new NotSupportedException(NeedsSeed);

    /// <summary>Limits the cards that the next claims may pay.</summary>
    public void ApplyCurrencyFilter(string[] allowedCurrencyIdList, bool allowAsRewardWhenUnowned) =>
        this.allowedCurrencyIdList = allowAsRewardWhenUnowned
            ? allowedCurrencyIdList
            : [.. allowedCurrencyIdList.Intersect(currencyManager.GetUnlockedCurrencies())];

    public void Claim(RewardPayoutHandler? onRewardPayout, long timestamp)
    {
        var candidates = currencyManager.GetVantorCurrenciesFiltered(data.rarityId, data.currencyType);
        if (allowedCurrencyIdList is not null)
        {
            candidates = [.. allowedCurrencyIdList.Intersect(candidates)];
            if (candidates.Length == 0)
            {
                Log.Warning(NothingFound());
                return;
            }
        }

        if (candidates.Length == 0)
            throw new NullReferenceException(NothingFound());

        if (candidates.Length > 1)
            Log.Info(string.Join(",", candidates));

        var picked = candidates[VantorRandomizer.Randomize(0, candidates.Length - 1, timestamp)];
        ClaimReward(onRewardPayout, picked, VantorRandomizer.Randomize(data.min, data.max, timestamp));
    }

    /// <param name="onRewardPayout">hears of the card before the player has it</param>
    public void ClaimReward(RewardPayoutHandler? onRewardPayout, string id, double amount)
    {
        RewardBounds.Check(data, amount);
        onRewardPayout?.Invoke([new(id, amount)]);
        currencyManager.AddCurrencyAmount(id, amount);
    }

    private string NothingFound() =>
        $"Could not find a reward of the given rarity: {data.rarityId} and type: {data.currencyType} and allowed list "
        + (allowedCurrencyIdList is null ? "null" : string.Join(",", allowedCurrencyIdList));
}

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

    public override bool CanPay(VantorCurrencyData card) =>
        base.CanPay(card) && (currencyType == VantorCurrencyType.All || card.currencyType == currencyType);

    public override IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new TypeRarityCurrencyReward(this, (VantorCurrencyManager)currencyManager);
}
