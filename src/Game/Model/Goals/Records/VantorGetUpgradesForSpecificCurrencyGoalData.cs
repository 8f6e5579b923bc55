namespace Vantor;

/// <summary>A <see cref="GetUpgradesForSpecificCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "GetUpgradesForSpecificCurrencyGoal",
    automap: true,
    bufferOverride: typeof(GetUpgradesForSpecificCurrencyGoalDataBuffer)
)]
public sealed class VantorGetUpgradesForSpecificCurrencyGoalData : GetUpgradesForSpecificCurrencyGoalData, IVantorStaticData
{
    public VantorGetUpgradesForSpecificCurrencyGoalData() { }

    public VantorGetUpgradesForSpecificCurrencyGoalData(
        string id,
        string dataName,
        string rewardId,
        string currencyId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, currencyId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorGetUpgradesForSpecificCurrencyGoalData(VantorGetUpgradesForSpecificCurrencyGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetUpgradesForSpecificCurrencyGoalData Create() => new();
}
