namespace Vantor;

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

    public string id { get; set; }

    public double costToBuy { get; set; }

    public string buyCurrencyId { get; set; } = "";

    public UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements { get; set; } = [];

    public double costToAutomate { get; set; }

    public string automateCurrencyId { get; set; } = "";

    public UpgradeableCurrencyRequirement[] upgradeableCurrencyAutomationRequirements { get; set; } = [];

    public double basePayout { get; set; }

    public string payoutCurrencyId { get; set; } = "";

    public double baseProgressionCost { get; set; }

    public string progressionCurrencyId { get; set; } = "";

    public double rampingCoefficient { get; set; }

    public double baseSpeed { get; set; }

    public bool isContentSpecific => false;

    public static BusinessBalanceData Create() => new();

    public ISavedData CreateSavedData() => throw new NotImplementedException();
}
