namespace Vantor;

public sealed class VantorCollectCurrencyOfTypeGoal(
    ISeason season,
    VantorCollectCurrencyOfTypeGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<VantorCollectCurrencyOfTypeGoalData>(season, data, savedData, difficultyManager)
{
    private readonly VantorCurrencyManager currencyManager =
        season.currencyManager as VantorCurrencyManager
        ?? throw new Exception("Currency manager is not of type VantorCurrencyManager");

    protected override void Watch()
    {
        foreach (var card in currencyManager.GetVantorCurrenciesFiltered(Data.currencyType))
            WatchGains(currencyManager.GetCurrency(card));
    }
}

/// <summary>Collect cards of one kind.</summary>
[DataProviderGenerator("VantorCollectCurrencyOfTypeGoal", automap: true)]
public sealed class VantorCollectCurrencyOfTypeGoalData : GoalData, IVantorStaticData
{
    public VantorCollectCurrencyOfTypeGoalData(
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

    public VantorCollectCurrencyOfTypeGoalData(VantorCollectCurrencyOfTypeGoalData other)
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
    ) => new VantorCollectCurrencyOfTypeGoal(season, this, goalSequenceSavedData, difficultyManager);
}
