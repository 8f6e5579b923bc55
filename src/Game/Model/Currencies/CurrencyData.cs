namespace Vantor;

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

    public CurrencyData(CurrencyData source)
        : this(NewId.Text(), source.rarityId, source.lootValue, source.isActive, source.isContentSpecific) { }

    public string id { get; set; } = "";

    public string rarityId { get; set; } = "";

    public double lootValue { get; set; } = 1;

    public bool isActive { get; set; }

    public bool isContentSpecific { get; set; } = true;

    public static CurrencyData Create() => new() { id = NewId.Text() };

    public virtual ISavedData CreateSavedData() => new CurrencySavedData();

    public virtual ICurrency CreateCurrency(CurrencySavedData currencySavedData) =>
        new Currency(new CurrencyParameters(this, currencySavedData));
}
