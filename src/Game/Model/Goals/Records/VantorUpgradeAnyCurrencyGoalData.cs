namespace Vantor;

/// <summary>A <see cref="UpgradeAnyCurrencyGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("UpgradeAnyCurrencyGoal", automap: true, bufferOverride: typeof(UpgradeAnyCurrencyGoalDataBuffer))]
public sealed class VantorUpgradeAnyCurrencyGoalData : UpgradeAnyCurrencyGoalData, IVantorStaticData
{
    public VantorUpgradeAnyCurrencyGoalData() { }

    public VantorUpgradeAnyCurrencyGoalData(
        string id,
        string dataName,
        string rewardId,
        double targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorUpgradeAnyCurrencyGoalData(VantorUpgradeAnyCurrencyGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorUpgradeAnyCurrencyGoalData Create() => new();
}
