namespace Vantor;

[GuidReferenceable(typeof(IBusinessBalanceData))]
public class BusinessBalanceData : IBusinessBalanceData
{
    public BusinessBalanceData() => id = NewId.Text();

    public BusinessBalanceData(
        string id,
        double costToBuy,
        string buyCurrencyId,
        UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements,
        double costToAutomate,
        string automateCurrencyId,
        UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements,
        double basePayout,
        string payoutCurrencyId,
        double baseProgressionCost,
        string progressionCurrencyId,
        double rampingCoefficient,
        double baseSpeed
    )
    {
        this.id = id;
        this.costToBuy = costToBuy;
        this.buyCurrencyId = buyCurrencyId;
        this.upgradeableCurrencyBuyRequirements = upgradeableCurrencyBuyRequirements;
        this.costToAutomate = costToAutomate;
        this.automateCurrencyId = automateCurrencyId;
        this.upgradeableCurrencyAutomationRequirements = upgradeableCurrencyAutomationRequirements;
        this.basePayout = basePayout;
        this.payoutCurrencyId = payoutCurrencyId;
        this.baseProgressionCost = baseProgressionCost;
        this.progressionCurrencyId = progressionCurrencyId;
        this.rampingCoefficient = rampingCoefficient;
        this.baseSpeed = baseSpeed;
    }

    public BusinessBalanceData(BusinessBalanceData source)
        : this(
            NewId.Text(),
            source.costToBuy,
            source.buyCurrencyId,
            source.upgradeableCurrencyBuyRequirements,
            source.costToAutomate,
            source.automateCurrencyId,
            source.upgradeableCurrencyAutomationRequirements,
            source.basePayout,
            source.payoutCurrencyId,
            source.baseProgressionCost,
            source.progressionCurrencyId,
            source.rampingCoefficient,
            source.baseSpeed
        ) { }

    [field: CSVDataProviderProperty("BusinessBalance"), FlatBufferProviderProperty]
    public string id { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double costToBuy { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string buyCurrencyId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements { get; set; } = [];

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double costToAutomate { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string automateCurrencyId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements { get; set; } = [];

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double basePayout { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string payoutCurrencyId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double baseProgressionCost { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string progressionCurrencyId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double rampingCoefficient { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double baseSpeed { get; set; }

    public bool isContentSpecific => false;

    public static BusinessBalanceData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException();
}
