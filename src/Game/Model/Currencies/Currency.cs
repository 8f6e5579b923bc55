/*
 * Holds what a player owns of one currency and tells listeners about changes. CurrencyData
 * describes the currency and creates both its saved record and the Currency that works on that
 * record. Add, Remove and Set clean their input through Amounts, then meet in one private method
 * that stores the result before it raises the event. The amount lives only in the saved record, so
 * saving that record is enough to keep it.
 */
using Tessaro.Core;

namespace Vantor;

/// <summary>An amount that the player holds. Change it through the currency manager, so that all listeners are told.</summary>
public interface ICurrency
{
    event OnCurrencyChangedHandler? onCurrencyChanged;

    ICurrencyData currencyData { get; }

    ICurrencySavedData currencySavedData { get; }

    double Get();

    double GetLootValue();

    bool Has(double amount);

    void Add(double amount);

    void Remove(double amount);

    void Set(double amount);
}

public class Currency(CurrencyParameters parameters) : ICurrency
{
    public event OnCurrencyChangedHandler? onCurrencyChanged;

    public virtual ICurrencyData currencyData { get; } = parameters.currencyData;

    public virtual ICurrencySavedData currencySavedData { get; } = parameters.currencySavedData;

    public virtual double Get() => currencySavedData.amount;

    public virtual double GetLootValue() => currencyData.lootValue;

    /// <summary>
    /// Holding exactly the amount is enough. For NaN the comparison is false, so it never counts as
    /// affordable.
    /// </summary>
    public virtual bool Has(double amount) => amount <= currencySavedData.amount;

    public virtual void Add(double amount) => ChangeBy(Amounts.Change(amount, currencyData.id));

    /// <summary>
    /// Doesn't ask Has: removing 8 from 5 leaves -3, so callers check first. Only a tiny negative
    /// rest from rounding becomes 0.
    /// </summary>
    public virtual void Remove(double amount) => ChangeBy(-Amounts.Change(amount, currencyData.id));

    public virtual void Set(double amount)
    {
        var old = Get();
        var difference = Amounts.Change(amount - old, currencyData.id);
        // NaN keeps the old amount; its difference was already reported and turned into 0, yet
        // listeners are still called. Unlike Add, Set doesn't round a nearly whole number.
        Change(old, double.IsNaN(amount) ? old : Amounts.Finite(amount), difference);
    }

    private void ChangeBy(double difference)
    {
        var old = Get();
        // Listeners get the requested difference, which can deviate from now minus old. Adding
        // 0.4999999 to 39.5 is settled at 40, so the amount grows by 0.5 while 0.4999999 is
        // reported.
        Change(old, Amounts.Add(old, difference), difference);
    }

    private void Change(double old, double now, double difference)
    {
        // Stored before the event, so that a listener that calls Get already sees the new amount.
        currencySavedData.SetAmount(now);
        onCurrencyChanged?.Invoke(this, old, now, difference);
    }
}

public interface ICurrencySavedData : ISavedData
{
    double amount { get; }

    void SetAmount(double amount);
}

/// <summary>The record of anything that the player holds an amount of.</summary>
public interface ICurrencyData : IStaticData, ILootValue
{
    string rarityId { get; }

    ICurrency CreateCurrency(CurrencySavedData currencySavedData);
}

public readonly struct CurrencyParameters
{
    public readonly ICurrencyData currencyData;
    public readonly CurrencySavedData currencySavedData;

    public CurrencyParameters(ICurrencyData currencyData, CurrencySavedData currencySavedData)
    {
        CodeStructureUtilities.EnforceNoNullParameters(currencyData, currencySavedData);
        this.currencyData = currencyData;
        this.currencySavedData = currencySavedData;
    }
}

public class CurrencyException : Exception
{
    public CurrencyException(string message)
        : base(message) { }

    public CurrencyException(ICurrency currency, string message)
        : base(message) => this.currency = currency;

    public CurrencyException(string message, Exception innerException)
        : base(message, innerException) { }

    /// <summary>
    /// Null unless the exception was created with a currency.
    /// </summary>
    public ICurrency? currency { get; }
}

public class CurrencySavedData : SavedRecord, ICurrencySavedData
{
    public const string AMOUNT = "amount";

    public CurrencySavedData() { }

    /// <summary>
    /// A starting amount for a new state: Load replaces it, with 0 if the save has no such key.
    /// </summary>
    public CurrencySavedData(double amount) => this.amount = amount;

    public double amount { get; private set; }

    /// <summary>
    /// Stores the value unchecked; Currency passes only finite numbers.
    /// </summary>
    public virtual void SetAmount(double amount) => this.amount = amount;

    /// <summary>The largest amount, shortened on its way, is no number any more.</summary>
    protected override void Exchange(SavedFields fields) => amount = Amounts.Finite(fields.Double(AMOUNT, amount));
}

[GuidReferenceable(typeof(ICurrencyData))]
public class CurrencyData : ICurrencyData
{
    public CurrencyData() { }

    public CurrencyData(string id, string? rarityId, double lootValue, bool isActive, bool isContentSpecific)
    {
        this.id = id;
        this.rarityId = rarityId ?? "";
        this.lootValue = lootValue;
        this.isActive = isActive;
        this.isContentSpecific = isContentSpecific;
    }

    /// <summary>
    /// The copy gets an id of its own, because ids must be unique among the records of a type.
    /// </summary>
    public CurrencyData(CurrencyData source)
        : this(NewId.Text(), source.rarityId, source.lootValue, source.isActive, source.isContentSpecific) { }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; set; } = "";

    /// <summary>
    /// What one unit is worth, 1 unless the content says otherwise.
    /// </summary>
    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double lootValue { get; set; } = 1;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isActive { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isContentSpecific { get; set; } = true;

    public static CurrencyData Create() => new() { id = NewId.Text() };

    public virtual ISavedData CreateSavedData() => new CurrencySavedData();

    /// <summary>
    /// The currency works on the given record itself, so the caller must save that same object to
    /// keep later changes.
    /// </summary>
    public virtual ICurrency CreateCurrency(CurrencySavedData currencySavedData) =>
        new Currency(new CurrencyParameters(this, currencySavedData));
}

/// <summary>Something that can be exchanged: what one unit is worth.</summary>
public interface ILootValue
{
    double lootValue { get; }
}
