/*
 * Counts the levels gained by cards of one currency type towards the goal's target. Watch hooks
 * the upgrade event of each matching card; HandleUpgrade adds the gained levels and then checks
 * whether anything is left to upgrade. The same check runs after activation and is handed to
 * WatchSpending, so that a player with maxed cards isn't stuck with an unreachable target. The
 * data class holds the currency type and builds the goal in CreateGoal.
 */
namespace Vantor;

public sealed class VantorUpgradeCurrencyOfTypeGoal(
    ISeason season,
    VantorUpgradeCurrencyOfTypeGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<VantorUpgradeCurrencyOfTypeGoalData>(season, data, savedData, difficultyManager)
{
    /// <summary>
    /// Construction fails when the season has no manager or one of another type, as the card
    /// lookups need VantorCurrencyManager.
    /// </summary>
    private readonly VantorCurrencyManager currencyManager =
        season.currencyManager as VantorCurrencyManager
        ?? throw new Exception("Currency manager is not of type VantorCurrencyManager");

    /// <summary>
    /// Looked up anew on each access, so Watch subscribes only to the cards returned at that
    /// moment.
    /// </summary>
    private VantorCurrency[] Cards =>
        Array.ConvertAll(currencyManager.GetVantorCurrenciesFiltered(Data.currencyType), currencyManager.GetVantorCurrency);

    public override void Activate()
    {
        base.Activate();
        CompleteWhenNothingIsLeft();
    }

    /// <summary>No scheme card can be upgraded any more.</summary>
    public bool CheckIfAllSchemeMaxed() =>
        Array.TrueForAll(currencyManager.GetAllVantorCurrencies(), card =>
            card.currencyType != VantorCurrencyType.Scheme || card.isMaxLevel
        );

    protected override void Watch()
    {
        // Each iteration has its own card variable, so both lambdas refer to the same card and the
        // handler is removed where it was added.
        foreach (var card in Cards)
            Watch(() => card.onUpgrade += HandleUpgrade, () => card.onUpgrade -= HandleUpgrade);
        WatchSpending(CompleteWhenNothingIsLeft);
    }

    private void HandleUpgrade(IUpgradeable upgraded, int oldUpgradeLevel, int newUpgradeLevel)
    {
        if (newUpgradeLevel <= oldUpgradeLevel)
            throw new Exception("Upgraded currency level increased by a non-positive value");

        // Counts levels, not events: going from level 3 to 5 adds 2.
        Count(newUpgradeLevel - oldUpgradeLevel);
        CompleteWhenNothingIsLeft();
    }

    private void CompleteWhenNothingIsLeft()
    {
        CompleteIfMaxed(Cards);
        // Adds the whole target instead of the remainder, which is enough from any progress of
        // zero or more.
        if (CheckIfAllSchemeMaxed())
            Count(targetProgression);
    }
}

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
