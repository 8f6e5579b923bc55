/*
 * Describes one currency of the content and makes the two objects that go with it: an empty saved
 * amount from CreateSavedData and the running currency from CreateCurrency. CurrencyManager hands
 * the player's saved data to CreateCurrency when it builds its lookup.
 */
namespace Vantor;

[GuidReferenceable(typeof(ICurrencyData))]
public class CurrencyData : ICurrencyData
{
    public CurrencyData() { }

    public CurrencyData(string id, string? rarityId, double lootValue, bool isActive, bool isContentSpecific)
    {
        this.id = id;
        // A null rarity becomes the same empty text that the property starts with.
        this.rarityId = rarityId ?? "";
        this.lootValue = lootValue;
        this.isActive = isActive;
        this.isContentSpecific = isContentSpecific;
    }

    /// <summary>
    /// The copy draws an id of its own, because CurrencyManager keeps just the first record of an
    /// id and would skip a twin.
    /// </summary>
    public CurrencyData(CurrencyData source)
        : this(NewId.Text(), source.rarityId, source.lootValue, source.isActive, source.isContentSpecific) { }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double lootValue { get; set; } = 1;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isActive { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isContentSpecific { get; set; } = true;

    public static CurrencyData Create() => new() { id = NewId.Text() };

    public virtual ISavedData CreateSavedData() => new CurrencySavedData();

    public virtual ICurrency CreateCurrency(CurrencySavedData currencySavedData) =>
        new Currency(new CurrencyParameters(this, currencySavedData));
}
