namespace Vantor;

/// <summary>Raise cards of one kind by a number of levels.</summary>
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

    public string dataName { get; }

    public string? assetName => null;

    public VantorCurrencyType currencyType { get; }

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new VantorUpgradeCurrencyOfTypeGoal(season, this, goalSequenceSavedData, difficultyManager);
}
