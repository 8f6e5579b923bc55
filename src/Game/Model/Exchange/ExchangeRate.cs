/*
 * Converts worth between currencies and prices what a player is missing of one currency in
 * another. Rate data holds a modifier and creates the ExchangeRate that applies it. Collection
 * data names a rate by id and creates the ExchangeRateCollection, which resolves that id in its
 * constructor. A conversion multiplies the missing amount by the currency's loot value, and
 * ConvertMissing passes this worth to the rate. Derived collections can change the worth before
 * that last step.
 */
namespace Vantor;

/// <summary>Turns worth of one currency into an amount of another.</summary>
public interface IExchangeRate
{
    double Exchange(ILootValue inLootValueItem, ILootValue outLootValueItem);

    double Exchange(double inLootValue, double outLootValue);
}

/// <summary>
/// Holds on to the data and reads the modifier at each conversion, so a changed modifier also
/// affects rates created earlier.
/// </summary>
public class ExchangeRate(IExchangeRateData exchangeRateData) : IExchangeRate
{
    public double Exchange(ILootValue inLootValueItem, ILootValue outLootValueItem) =>
        Exchange(inLootValueItem.lootValue, outLootValueItem.lootValue);

    /// <summary>
    /// A worth of 200 in a currency valued at 50 gives 4 units, and a modifier of 1.5 raises that
    /// to 6. The result is not rounded. An output value of zero does not throw, since this is
    /// floating-point division: it gives infinity or NaN.
    /// </summary>
    public double Exchange(double inLootValue, double outLootValue) => inLootValue / outLootValue * exchangeRateData.modifier;
}

[GuidReferenceable(typeof(IExchangeRateData))]
public class ExchangeRateData : IExchangeRateData
{
    public ExchangeRateData() { }

    public ExchangeRateData(string id, double modifier)
    {
        this.id = id;
        this.modifier = modifier;
    }

    /// <summary>
    /// Copies the modifier but takes a new id, so both can exist side by side.
    /// </summary>
    public ExchangeRateData(ExchangeRateData source)
        : this(NewId.Text(), source.modifier) { }

    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    /// <summary>
    /// Starts at 0 unless set, also after Create, and a rate with modifier 0 turns any finite worth
    /// into nothing.
    /// </summary>
    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double modifier { get; set; }

    public bool isContentSpecific => true;

    public static ExchangeRateData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException();

    public IExchangeRate CreateExchangeRate() => new ExchangeRate(this);
}

public interface IExchangeRateData : IStaticData
{
    double modifier { get; }

    IExchangeRate CreateExchangeRate();
}

public class ExchangeRateCollection : IExchangeRateCollection
{
    public ExchangeRateCollection(ExchangeRateCollectionData exchangeRateCollectionData, IDataManager dataManager)
    {
        // An empty id is accepted here and leaves the rate null; the error comes only when a
        // missing amount is converted.
        var id = exchangeRateCollectionData.notEnoughCurrencyExchangeRateId;
        if (!string.IsNullOrEmpty(id))
            notEnoughCurrencyExchangeRate = dataManager.GetData<IExchangeRateData>(id).CreateExchangeRate();
    }

    public IExchangeRate? notEnoughCurrencyExchangeRate { get; }

    /// <summary>
    /// The price is proportional to the amount; ContentExchangeRate overrides this to make it grow
    /// faster.
    /// </summary>
    public virtual double ConvertMissingCurrencyAmount(ICurrency inputCurrency, double inputAmount, ICurrency outputCurrency) =>
        ConvertMissing(inputCurrency.GetLootValue() * inputAmount, outputCurrency);

    /// <summary>
    /// Takes the worth, not the amount, so that a derived class can scale it first and still share
    /// the check for a missing rate.
    /// </summary>
    protected double ConvertMissing(double inputWorth, ICurrency outputCurrency)
    {
        var rate = notEnoughCurrencyExchangeRate
            ?? throw new InvalidOperationException(
                "This content has no rate for missing currencies: nothing can be bought for another one."
            );
        return rate.Exchange(inputWorth, outputCurrency.GetLootValue());
    }
}

[DataProviderGenerator(mode: GeneratorMode.CSV)]
public class ExchangeRateCollectionData : IExchangeRateCollectionData
{
    public ExchangeRateCollectionData() { }

    public ExchangeRateCollectionData(string notEnoughCurrencyExchangeRateId) =>
        this.notEnoughCurrencyExchangeRateId = notEnoughCurrencyExchangeRateId;

    /// <summary>The rate that prices what the player lacks of one currency in another.</summary>
    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string notEnoughCurrencyExchangeRateId { get; set; } = "";

    public virtual IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager) =>
        new ExchangeRateCollection(this, dataManager);

    /// <summary>
    /// Derived data adds its own ids and falls back on this comparison.
    /// </summary>
    public virtual bool HasExchangeRateData(string exchangeRateId) => exchangeRateId == notEnoughCurrencyExchangeRateId;
}

public interface IExchangeRateCollection
{
    /// <summary>What <paramref name="inputAmount"/> missing units of a currency cost in another.</summary>
    double ConvertMissingCurrencyAmount(ICurrency inputCurrency, double inputAmount, ICurrency outputCurrency);
}

public interface IExchangeRateCollectionData
{
    IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager);

    bool HasExchangeRateData(string exchangeRateId);
}

[DataProviderGenerator("ExchangeRateData", automap: true, bufferOverride: typeof(ExchangeRateDataBuffer))]
public class VantorExchangeRateData : ExchangeRateData, IVantorStaticData
{
    public VantorExchangeRateData() { }

    public VantorExchangeRateData(string id, double modifier, string dataName = "")
        : base(id, modifier) => this.dataName = dataName;

    /// <summary>
    /// The base constructor supplies the new id and the modifier, so only the name is left to copy.
    /// </summary>
    public VantorExchangeRateData(VantorExchangeRateData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    /// <summary>
    /// Hides the Create of the base class, which would return a plain ExchangeRateData without a
    /// name.
    /// </summary>
    public static new VantorExchangeRateData Create() => new() { id = NewId.Text() };
}
