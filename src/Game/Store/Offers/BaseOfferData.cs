namespace Vantor;

/// <summary>Where a new offer shows itself.</summary>
public enum OfferDisplay
{
    OnBoot = 0,
    EpisodeStart = 1,
    EpisodeComplete = 2,
    GoalComplete = 3,
    BreakpointComplete = 4,
    HomeScreen = 5,
    SchemeScreen = 6,
    CharacterScreen = 7,
    SupportScreen = 8,
    StoreScreen = 9,
    DumpsterFireScreen = 10,
    SettingsScreen = 11,
    EventHomeScreen = 12,
    EventSchemeScreen = 13,
    EventCharacterScreen = 14,
    EventSupportScreen = 15,
    EventStoreScreen = 16,
}

public enum OfferType
{
    CharacterOffer = 0,
    BundleOffer = 1,
    SpecialOffer = 2,
}

/// <summary>A product that appears for a while when its triggers and conditions allow. All times are in seconds.</summary>
public abstract class BaseOfferData : BaseProductData
{
    protected BaseOfferData() { }

    protected BaseOfferData(
        string id,
        string dataName,
        bool isActive,
        string rewardId,
        ProductType productType,
        string nameLocId,
        string descLocId,
        OfferTrigger[] triggers,
        long startTime,
        long endTime,
        long duration,
        int maxActivations,
        string discountBadgeLineA,
        string discountBadgeLineB,
        bool showTimer,
        string backgroundColor,
        int sizeContainer,
        int purchaseLimit,
        OfferType offerType,
        OfferDisplay[] offerDisplays
    )
        : base(id, dataName, isActive, rewardId, productType, isFeatured: false)
    {
        this.nameLocId = nameLocId;
        this.descLocId = descLocId;
        this.triggers = triggers;
        this.startTime = startTime;
        this.endTime = endTime;
        this.duration = duration;
        this.maxActivations = maxActivations;
        discountBadgeLineALocId = discountBadgeLineA;
        discountBadgeLineBLocId = discountBadgeLineB;
        this.showTimer = showTimer;
        this.backgroundColor = backgroundColor;
        this.sizeContainer = sizeContainer;
        this.purchaseLimit = purchaseLimit;
        this.offerType = offerType;
        displays = offerDisplays;
    }

    protected BaseOfferData(BaseOfferData other)
        : this(
            NewId.Text(),
            other.dataName,
            other.isActive,
            other.rewardId,
            other.productType,
            other.nameLocId,
            other.descLocId,
            other.triggers,
            other.startTime,
            other.endTime,
            other.duration,
            other.maxActivations,
            other.discountBadgeLineALocId,
            other.discountBadgeLineBLocId,
            other.showTimer,
            other.backgroundColor,
            other.sizeContainer,
            other.purchaseLimit,
            other.offerType,
            other.displays
        )
    {
        isFeatured = other.isFeatured;
        platformProductIds = other.platformProductIds;
        currencyId = other.currencyId;
        conditionIds = other.conditionIds;
    }

    [field: CSVDataProviderProperty]
    public string nameLocId { get; set; } = "";

    [field: CSVDataProviderProperty]
    public string descLocId { get; set; } = "";

    [field: CSVDataProviderProperty]
    public OfferTrigger[] triggers { get; set; } = [];

    /// <summary>All of them must hold. An offer without conditions never appears.</summary>
    [field: CSVDataProviderProperty("OfferConditionData"), GuidReference(typeof(IOfferConditionData))]
    public string[] conditionIds { get; set; } = [];

    [field: CSVDataProviderProperty]
    public OfferDisplay[] displays { get; set; } = [];

    /// <summary>How long the offer stays, unless it has an <see cref="endTime"/>.</summary>
    [field: CSVDataProviderProperty(atLeast: 0)]
    public long duration { get; set; }

    /// <summary>How often it may appear; negative for any number.</summary>
    [field: CSVDataProviderProperty(atLeast: double.NegativeInfinity)]
    public int maxActivations { get; set; }

    [field: CSVDataProviderProperty]
    public string discountBadgeLineALocId { get; set; } = "";

    [field: CSVDataProviderProperty]
    public string discountBadgeLineBLocId { get; set; } = "";

    [field: CSVDataProviderProperty]
    public bool showTimer { get; set; }

    /// <summary>A colour as in HTML.</summary>
    [field: CSVDataProviderProperty]
    public string backgroundColor { get; set; } = "";

    [field: CSVDataProviderProperty(atLeast: 0)]
    public int sizeContainer { get; set; }

    /// <summary>How often it may be bought; -1 for any number.</summary>
    [field: CSVDataProviderProperty(atLeast: -1)]
    public int purchaseLimit { get; set; }

    [field: CSVDataProviderProperty]
    public OfferType offerType { get; set; }

    /// <summary>Unix time from which the offer may appear; -1 for always.</summary>
    [field: CSVDataProviderProperty(atLeast: -1)]
    public long startTime { get; set; }

    /// <summary>Unix time at which the offer ends, if above 0.</summary>
    [field: CSVDataProviderProperty(atLeast: -1)]
    public long endTime { get; set; }

    public override bool isContentSpecific => true;
}

/// <summary>When an offer is considered. Content files number the triggers otherwise: only the names carry over.</summary>
public enum OfferTrigger
{
    OnBoot = 0,
    EpisodeStart = 1,
    EpisodeComplete = 2,
    GoalComplete = 3,
    BreakpointComplete = 4,
    HomeScreen = 5,
    SchemeScreen = 6,
    CharacterScreen = 7,
    SupportScreen = 8,
    StoreScreen = 9,
    DumpsterFireScreen = 10,
    SettingsScreen = 11,
    EventStart = 12,
    EventComplete = 13,
    EventHomeScreen = 14,
    EventSchemeScreen = 15,
    EventCharacterScreen = 16,
    EventSupportScreen = 17,
    EventStoreScreen = 18,
}
