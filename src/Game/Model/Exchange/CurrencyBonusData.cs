namespace Vantor;

/// <summary>The powers that give a bonus on a currency.</summary>
public class CurrencyBonusData : IVantorStaticData
{
    public CurrencyBonusData() { }

    public CurrencyBonusData(
        string id,
        string dataName,
        string currencyId,
        CurrencyBonusGroup[] currencyBonusGroups,
        string? rarityId,
        bool isActive
    )
    {
        this.id = id;
        this.dataName = dataName;
        this.currencyId = currencyId;
        this.currencyBonusGroups = currencyBonusGroups;
        this.rarityId = rarityId ?? "";
        this.isActive = isActive;
    }

    public CurrencyBonusData(CurrencyBonusData source)
        : this(NewId.Text(), source.dataName, source.currencyId, source.currencyBonusGroups, source.rarityId, source.isActive) { }

    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName => null;

    public string currencyId { get; set; } = "";

    /// <summary>One for each power level; the first is level 1.</summary>
    public CurrencyBonusGroup[] currencyBonusGroups { get; set; } = [];

    public string rarityId { get; set; } = "";

    public bool isActive { get; set; } = true;

    public bool isContentSpecific => false;

    public static CurrencyBonusData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException();
}
