using Tessaro.Core;

namespace Vantor;

public delegate void OnCurrencyUpgradedHandler(IUpgradeable upgradeable, int oldUpgradeLevel, int newUpgradeLevel);

public enum VantorCharacter
{
    None = 0,
    Wendel = 1,
    Pirra = 2,
    Tobrin = 3,
    Helmo = 4,
    Vesk = 5,
}

/// <summary>The kind of a card.</summary>
public enum VantorCurrencyType
{
    Scheme = 0,
    Gang = 1,
    Support = 2,

    /// <summary>Only in filters: every kind.</summary>
    All = 3,
}

/// <summary>A card of the collection.</summary>
public class VantorCurrency(VantorCurrencyParameters parameters)
    : UpgradeableCurrency(
        new UpgradeableCurrencyParameters(
            parameters.actionManager,
            parameters.timerService,
            parameters.currencyManager,
            parameters.economy,
            parameters.currencyData,
            parameters.currencySavedData
        )
    )
{
    public VantorCurrencyData cardData { get; } = parameters.currencyData;

    public VantorCurrencyType currencyType => cardData.currencyType;

    public VantorCharacter character => cardData.character;

    public List<ModifierData> GetModifiersAffectingTheseCategories(string[] categories) =>
        [
            .. categories.SelectMany(category =>
                modifierData.modifierDatas.Where(modifier => modifier.modifierCategory == category)
            ),
        ];
}

/// <summary>A card of the collection.</summary>
[DataProviderGenerator("VantorCurrencyData", automap: true)]
public class VantorCurrencyData : UpgradeableCurrencyData, IVantorStaticData
{
    public VantorCurrencyData() { }

    public VantorCurrencyData(
        string id,
        string? rarityId,
        double lootValue,
        bool isActive,
        bool isContentSpecific,
        UpgradeLevelData[] upgradeLevelDatas,
        ModifierData[] modifierDatas
    )
        : base(id, rarityId, lootValue, isActive, isContentSpecific, upgradeLevelDatas, modifierDatas) { }

    public VantorCurrencyData(
        string id,
        string dataName,
        string? assetName,
        bool isContentSpecific,
        string? rarityId,
        string? associatedCharacterId,
        bool isActive,
        double lootValue,
        UpgradeLevelData[] upgradeLevelDatas,
        ModifierData[] modifierDatas,
        VantorCurrencyType currencyType,
        VantorCharacter character,
        AnalyticCurrencyType analyticCurrencyType
    )
        : base(id, rarityId, lootValue, isActive, isContentSpecific, upgradeLevelDatas, modifierDatas)
    {
        this.dataName = dataName;
        this.assetName = assetName;
        this.associatedCharacterId = associatedCharacterId ?? "";
        this.currencyType = currencyType;
        this.character = character;
        this.analyticCurrencyType = analyticCurrencyType;
    }

    public VantorCurrencyData(VantorCurrencyData source)
        : base(source)
    {
        dataName = source.dataName;
        assetName = source.assetName;
        associatedCharacterId = source.associatedCharacterId;
        currencyType = source.currencyType;
        character = source.character;
        analyticCurrencyType = source.analyticCurrencyType;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public VantorCharacter character { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public VantorCurrencyType currencyType { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public AnalyticCurrencyType analyticCurrencyType { get; set; }

    /// <summary>The character that the card belongs to; empty for a card without one.</summary>
    [field:
        CSVDataProviderProperty("Character", nullableId: true),
        FlatBufferProviderProperty,
        GuidReference(typeof(ICharacterData))
    ]
    public string associatedCharacterId { get; set; } = "";

    public static new VantorCurrencyData Create() => new() { id = NewId.Text() };

    /// <summary>
    /// The cards that belong to a content's schemes, and as guests those that its event pays, those whose characters work there, and
    /// those with points for the fire, beer or crystals: what the player has of these is the same everywhere.
    /// </summary>
    public static IEnumerable<VantorCurrencyData> OfContent(
        IDataManager data,
        VantorContentData content,
        ICollection<string> schemeIds
    )
    {
        var milestones = content.isEvent ? data.GetData<VantorEventData>(content.vantorEventId).milestoneDatas : [];
        var prizes = milestones
            .Select(milestone => (data.GetData<IRewardData>(milestone.rewardId) as CurrencyRewardData)?.currencyId)
            .ToHashSet();
        var characters = data.GetData<IBusinessData>(scheme => schemeIds.Contains(scheme.id))
            .SelectMany(scheme => scheme.associatedCharacterIds)
            .Where(id => id.Length > 0)
            .ToHashSet();
        return data.GetData<VantorCurrencyData>(card =>
                card.BelongsTo(schemeIds)
                || prizes.Contains(card.id)
                || characters.Contains(card.associatedCharacterId)
                || !Array.TrueForAll(card.modifierDatas, CardEffects.IsSchemeEffect)
            )
            .Select(card => card.BelongsTo(schemeIds) ? card : card.AsGuestOf(schemeIds));
    }

    public override ISavedData CreateSavedData() => new VantorCurrencySavedData();

    public VantorCurrency CreateVantorCurrency(
        IActionManager actionManager,
        ITimerService timerService,
        VantorCurrencyManager currencyManager,
        IEconomy economy,
        UpgradeableCurrencySavedData currencySavedData
    ) => new(new VantorCurrencyParameters(actionManager, timerService, currencyManager, economy, this, currencySavedData));

    /// <summary>A card belongs to a content when every scheme that it names is played there; else it couldn't be built.</summary>
    public bool BelongsTo(ICollection<string> schemeIds) =>
        modifierDatas.All(modifier => modifier.affectAll || schemeIds.Contains(modifier.modifiableId));

    /// <summary>The same card without what it does for schemes that aren't among these.</summary>
    private VantorCurrencyData AsGuestOf(ICollection<string> schemeIds) =>
        new(this)
        {
            id = id,
            modifierDatas = Array.FindAll(modifierDatas, modifier =>
                modifier.affectAll || schemeIds.Contains(modifier.modifiableId)
            ),
        };

    /// <summary>The scheme that the card improves, or the first one at which its character works; null without any.</summary>
    public string? GetAssociatedSchemeId(IDataManager dataManager) =>
        TargetOfFirstModifier() ?? SchemeOfCharacter(dataManager)?.id;

    /// <summary>The own card of the scheme that this card belongs to; null without any.</summary>
    public string? GetAssociatedSchemeCurrencyId(IDataManager dataManager)
    {
        var schemeId = TargetOfFirstModifier();
        var scheme = schemeId is null
            ? SchemeOfCharacter(dataManager)
            : dataManager.GetData<IBusinessData>(scheme => scheme.id == schemeId).FirstOrDefault();
        return scheme?.associatedUpgradeableCurrencyIds.FirstOrDefault();
    }

    private string? TargetOfFirstModifier() => modifierDatas.FirstOrDefault(modifier => !modifier.affectAll)?.modifiableId;

    private IBusinessData? SchemeOfCharacter(IDataManager dataManager) =>
        dataManager
            .GetData<IBusinessData>(scheme => scheme.associatedCharacterIds.Contains(associatedCharacterId))
            .FirstOrDefault();
}

public class VantorCurrencySavedData : UpgradeableCurrencySavedData
{
    public VantorCurrencySavedData() { }

    public VantorCurrencySavedData(double amount, int upgradeLevel, bool isUnlocked)
        : base(amount, upgradeLevel, isUnlocked) { }

    public override GameStateChange statesToDeleteSavedDataOn => GameStateChange.ContentSwitch;
}

public readonly struct VantorCurrencyParameters
{
    public readonly IActionManager actionManager;
    public readonly ITimerService timerService;
    public readonly VantorCurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly VantorCurrencyData currencyData;
    public readonly UpgradeableCurrencySavedData currencySavedData;

    public VantorCurrencyParameters(
        IActionManager actionManager,
        ITimerService timerService,
        VantorCurrencyManager currencyManager,
        IEconomy economy,
        VantorCurrencyData currencyData,
        UpgradeableCurrencySavedData currencySavedData
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(actionManager, currencyManager, economy, currencyData, currencySavedData);
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.currencyData = currencyData;
        this.currencySavedData = currencySavedData;
    }
}
