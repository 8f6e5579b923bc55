namespace Vantor;

/// <summary>A <see cref="GetCustomersForBusinessesGoalData"/> with its row name in the content sheets.</summary>
public sealed class VantorGetCustomersForBusinessesGoalData : GetCustomersForBusinessesGoalData, IVantorStaticData
{
    public VantorGetCustomersForBusinessesGoalData() { }

    public VantorGetCustomersForBusinessesGoalData(
        string id,
        string dataName,
        string rewardId,
        int individualAmount,
        int businessAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, individualAmount, businessAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorGetCustomersForBusinessesGoalData(VantorGetCustomersForBusinessesGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorGetCustomersForBusinessesGoalData Create() => new();
}
