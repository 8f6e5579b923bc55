namespace Vantor;

/// <summary>A <see cref="SpendCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("SpendCurrencyGoal", automap: true, bufferOverride: typeof(SpendCurrencyGoalDataBuffer))]
public sealed class VantorSpendCurrencyGoalData : SpendCurrencyGoalData, IVantorStaticData
{
    public VantorSpendCurrencyGoalData() { }

    public VantorSpendCurrencyGoalData(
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

    public VantorSpendCurrencyGoalData(VantorSpendCurrencyGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorSpendCurrencyGoalData Create() => new();
}
