namespace Vantor;

public sealed class CollectCurrenciesOfRarityGoal(
    ISeason season,
    CollectCurrenciesOfRarityGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<CollectCurrenciesOfRarityGoalData>(season, data, savedData, difficultyManager)
{
    protected override void Watch()
    {
        foreach (
            var currency in Season
                .currencyManager.GetAllCurrencies()
                .Where(currency => currency.currencyData.rarityId == Data.rarityId)
        )
            WatchGains(currency);
    }
}

/// <summary>Collect cards of one rarity.</summary>
public class CollectCurrenciesOfRarityGoalData : GoalData
{
    public CollectCurrenciesOfRarityGoalData() { }

    public CollectCurrenciesOfRarityGoalData(
        string id,
        string rewardId,
        string rarityId,
        int targetAmount,
        float[] difficultyIncrement
    )
        : base(
            id,
            rewardId,
            AtLeastOne(targetAmount, "Invalid target amount for CollectCurrenciesOfRarityGoalData."),
            difficultyIncrement
        )
    {
        this.rarityId = rarityId ?? "";
    }

    public CollectCurrenciesOfRarityGoalData(CollectCurrenciesOfRarityGoalData other)
        : base(other)
    {
        rarityId = other.rarityId;
    }

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; } = "";

    public static CollectCurrenciesOfRarityGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new CollectCurrenciesOfRarityGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="CollectCurrenciesOfRarityGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator(
    "CollectCurrenciesOfRarityGoal",
    automap: true,
    bufferOverride: typeof(CollectCurrenciesOfRarityGoalDataBuffer)
)]
public sealed class VantorCollectCurrenciesOfRarityGoalData : CollectCurrenciesOfRarityGoalData, IVantorStaticData
{
    public VantorCollectCurrenciesOfRarityGoalData() { }

    public VantorCollectCurrenciesOfRarityGoalData(
        string id,
        string dataName,
        string rewardId,
        string rarityId,
        int targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, rarityId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorCollectCurrenciesOfRarityGoalData(VantorCollectCurrenciesOfRarityGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorCollectCurrenciesOfRarityGoalData Create() => new();
}
