/*
 * Holds the prices, payout and timing of a scheme as plain data. Business reads it through
 * IBusinessBalanceData and scales the buying and automation prices itself, while the actions learn
 * from it which currency to credit or charge. BusinessBalanceData carries the values with their
 * CSV and FlatBuffer attributes; VantorBusinessBalanceData adds a dataName and is the class marked
 * for the provider generator. The setters check nothing.
 */
namespace Vantor;

/// <summary>A scheme's numbers in one season.</summary>
public interface IBusinessBalanceData : IStaticData
{
    /// <summary>
    /// The price before difficulty; Business.GetBuyCostRequirement turns it into what is asked.
    /// </summary>
    double costToBuy { get; }

    string buyCurrencyId { get; }

    /// <summary>Cards, and their levels, that buying the scheme asks for.</summary>
    UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements { get; }

    double costToAutomate { get; }

    string automateCurrencyId { get; }

    UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements { get; }

    /// <summary>What one customer pays in one cycle.</summary>
    double basePayout { get; }

    /// <summary>
    /// Collecting credits this currency, which may differ from the progressionCurrencyId that is
    /// charged for customers.
    /// </summary>
    string payoutCurrencyId { get; }

    /// <summary>
    /// A base figure only: the actions charge what IEconomy.GetIncrementProgressionCost returns for
    /// the number of customers.
    /// </summary>
    double baseProgressionCost { get; }

    /// <summary>The currency that customers cost.</summary>
    string progressionCurrencyId { get; }

    /// <summary>How much dearer each next customer is.</summary>
    double rampingCoefficient { get; }

    /// <summary>Seconds of one cycle.</summary>
    double baseSpeed { get; }
}

[GuidReferenceable(typeof(IBusinessBalanceData))]
public class BusinessBalanceData : IBusinessBalanceData
{
    /// <summary>
    /// A fresh record gets an id at once, also in the derived class, whose empty constructor runs
    /// this one. The setter can still replace it.
    /// </summary>
    public BusinessBalanceData() => id = NewId.Text();

    /// <summary>
    /// Many parameters share a type, so swapped arguments compile without complaint: basePayout and
    /// baseProgressionCost, for instance, are both double. The arrays are kept, not copied.
    /// </summary>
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

    /// <summary>
    /// The copy has an id of its own, but the requirement arrays are the source's: changing an
    /// element in one record changes the other, whereas assigning a new array does not.
    /// </summary>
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

    /// <summary>
    /// Because of the field: target, the attributes here and on the properties below sit on the
    /// backing fields, so reflection has to look for them there and not on the properties.
    /// </summary>
    [field: CSVDataProviderProperty("BusinessBalance"), FlatBufferProviderProperty]
    public string id { get; set; }

    /// <summary>
    /// The bound is stated for the CSV provider only; the setter itself takes a negative number.
    /// </summary>
    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double costToBuy { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string buyCurrencyId { get; set; } = "";

    /// <summary>
    /// Empty by default, which Business counts as met; null would make its Array.TrueForAll throw.
    /// </summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements { get; set; } = [];

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double costToAutomate { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string automateCurrencyId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements { get; set; } = [];

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double basePayout { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string payoutCurrencyId { get; set; } = "";

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double baseProgressionCost { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string progressionCurrencyId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double rampingCoefficient { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double baseSpeed { get; set; }

    public bool isContentSpecific => false;

    public static BusinessBalanceData Create() => new();

    /// <summary>
    /// A balance record can't be asked for saved data: this throws. A scheme's progress is in the
    /// BusinessSavedData that BusinessData.CreateSavedData makes.
    /// </summary>
    public ISavedData CreateSavedData() => throw new NotImplementedException();
}

[DataProviderGenerator("BusinessBalanceData", automap: true, bufferOverride: typeof(BusinessBalanceDataBuffer))]
public class VantorBusinessBalanceData : BusinessBalanceData, IVantorStaticData
{
    public VantorBusinessBalanceData() { }

    /// <summary>
    /// dataName is not among the parameters and stays empty until it is set.
    /// </summary>
    public VantorBusinessBalanceData(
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
        : base(
            id,
            costToBuy,
            buyCurrencyId,
            upgradeableCurrencyBuyRequirements,
            costToAutomate,
            automateCurrencyId,
            upgradeableCurrencyAutomationRequirements,
            basePayout,
            payoutCurrencyId,
            baseProgressionCost,
            progressionCurrencyId,
            rampingCoefficient,
            baseSpeed
        ) { }

    /// <summary>
    /// The id is new, from the base constructor, but dataName is taken over, so source and copy
    /// start with the same name.
    /// </summary>
    public VantorBusinessBalanceData(VantorBusinessBalanceData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    /// <summary>
    /// Hides the base method instead of overriding it: BusinessBalanceData.Create() still makes the
    /// base type.
    /// </summary>
    public static new VantorBusinessBalanceData Create() => new();
}
