namespace Vantor;

/// <summary>Raise cards of one kind by a number of levels.</summary>
[DataProviderGenerator("VantorUpgradeCurrencyOfTypeGoal", automap: true)]
public sealed class VantorUpgradeCurrencyOfTypeGoalData : GoalData, IVantorStaticData
{
    public VantorUpgradeCurrencyOfTypeGoalData(
        string id,
        string dataName,
        VantorCurrencyType currencyType,
        int amount,
        string rewardId,
        float[] difficultyIncrement
    )
        : base(id, rewardId, amount, difficultyIncrement)
    {
        this.dataName = dataName;
        this.currencyType = currencyType;
    }

    public VantorUpgradeCurrencyOfTypeGoalData(VantorUpgradeCurrencyOfTypeGoalData other)
        : base(other)
    {
        dataName = other.dataName;
        currencyType = other.currencyType;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; }

    public string? assetName => null;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public VantorCurrencyType currencyType { get; }

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new VantorUpgradeCurrencyOfTypeGoal(season, this, goalSequenceSavedData, difficultyManager);
}
