namespace Vantor;

[DataProviderGenerator("BusinessBalanceData", automap: true, bufferOverride: typeof(BusinessBalanceDataBuffer))]
public class VantorBusinessBalanceData : BusinessBalanceData, IVantorStaticData
{
    public VantorBusinessBalanceData() { }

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

    public VantorBusinessBalanceData(VantorBusinessBalanceData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public static new VantorBusinessBalanceData Create() => new();
}
