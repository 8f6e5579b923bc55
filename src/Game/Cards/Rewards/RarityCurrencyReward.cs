using Tessaro.Engine;

namespace Vantor;

/// <summary>Pays a random currency of a rarity.</summary>
public class RarityCurrencyReward(RarityCurrencyRewardData data, ICurrencyManager currencyManager) : IReward
{
    public IRewardData rewardData => data;

    public virtual void Claim()
    {
        var candidates = currencyManager
            .GetAllCurrencies()
            .Where(currency => currency.currencyData.rarityId == data.rarityId)
            .ToArray();
        if (candidates.Length == 0)
            throw new ArgumentException("No currency of such rarity exists.");

        var random = Stage.CurrentOrNone?.Get<Random>() ?? new Random(); // the server has no stage
        var picked = candidates[random.Next(candidates.Length)].currencyData.id;
        var min = (int)Math.Round(data.min);
        currencyManager.AddCurrencyAmount(picked, random.Next(min, Math.Max(min, (int)Math.Round(data.max))));
    }
}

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

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double min { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double max { get; }

    public virtual bool isContentSpecific => false;

    public static RarityCurrencyRewardData Create() => new();

    public virtual bool CanPay(VantorCurrencyData card) => card.rarityId == rarityId;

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

/// <summary>A <see cref="RarityCurrencyRewardData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("RarityCurrencyRewardData", automap: true, bufferOverride: typeof(RarityCurrencyRewardDataBuffer))]
public sealed class VantorRarityCurrencyRewardData : RarityCurrencyRewardData, IVantorStaticData
{
    public VantorRarityCurrencyRewardData() { }

    public VantorRarityCurrencyRewardData(string id, string rarityId, double min, double max, string dataName)
        : base(id, rarityId, min, max)
    {
        this.dataName = dataName;
    }

    public VantorRarityCurrencyRewardData(VantorRarityCurrencyRewardData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorRarityCurrencyRewardData Create() => new();
}
