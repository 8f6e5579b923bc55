/*
 * Holds the rarity and the number of cards for CollectCurrenciesOfRarityGoal, which CreateGoal
 * builds from it.
 */
namespace Vantor;

/// <summary>Collect cards of one rarity.</summary>
public class CollectCurrenciesOfRarityGoalData : GoalData
{
    public CollectCurrenciesOfRarityGoalData() { }

    /// <summary>
    /// The amount goes through AtLeastOne while the base arguments are evaluated, so before
    /// rarityId is stored.
    /// </summary>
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
        // A null id becomes an empty string, so the property isn't null in objects built this way.
        this.rarityId = rarityId ?? "";
    }

    public CollectCurrenciesOfRarityGoalData(CollectCurrenciesOfRarityGoalData other)
        : base(other)
    {
        rarityId = other.rarityId;
    }

    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; } = "";

    /// <summary>
    /// The result keeps the empty rarityId, as the property has no setter through which callers
    /// could fill it.
    /// </summary>
    public static CollectCurrenciesOfRarityGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new CollectCurrenciesOfRarityGoal(season, this, goalSequenceSavedData, difficultyManager);
}
