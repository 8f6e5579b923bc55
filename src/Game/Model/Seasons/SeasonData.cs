namespace Vantor;

public interface ISeasonData : IStaticData, IModifierData, IModifiableData
{
    double startCurrencyAmount { get; }

    string startCurrencyId { get; }

    BusinessSeasonData[] businessSeasonDatas { get; }

    GoalDataSequence[] goalDataSequences { get; }

    int numberOfGoalsRequired { get; }

    string ascensionRewardId { get; }

    ISeason CreateSeason(
        IUserData userData,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        IDifficultyManager difficultyManager
    );
}

/// <summary>What a season consists of: its schemes, goal slots, start money, and what ends it.</summary>
[GuidReferenceable(typeof(ISeasonData))]
public class SeasonData : ISeasonData
{
    public SeasonData()
        : this("") { }

    public SeasonData(string id)
        : this(id, 0, "", [], [], 0, "") { }

    public SeasonData(
        string id,
        double startCurrencyAmount,
        string startCurrencyId,
        BusinessSeasonData[] businessSeasonDatas,
        GoalDataSequence[] goalDataSequences,
        int numberOfGoalsRequired,
        string ascensionRewardId
    )
    {
        this.id = id;
        this.startCurrencyAmount = startCurrencyAmount;
        this.startCurrencyId = startCurrencyId;
        this.businessSeasonDatas = businessSeasonDatas;
        this.goalDataSequences = goalDataSequences;
        this.numberOfGoalsRequired = numberOfGoalsRequired;
        this.ascensionRewardId = ascensionRewardId;
    }

    public SeasonData(SeasonData other)
        : this(
            NewId.Text(),
            other.startCurrencyAmount,
            other.startCurrencyId,
            other.businessSeasonDatas,
            other.goalDataSequences,
            other.numberOfGoalsRequired,
            other.ascensionRewardId
        ) { }

    [field: CSVDataProviderProperty("Episode"), FlatBufferProviderProperty]
    public string id { get; }

    public string modifiableId => id;

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double startCurrencyAmount { get; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string startCurrencyId { get; }

    [field: CSVDataProviderProperty("businessSeasonData"), FlatBufferProviderProperty]
    public BusinessSeasonData[] businessSeasonDatas { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public GoalDataSequence[] goalDataSequences { get; }

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public int numberOfGoalsRequired { get; }

    [field: CSVDataProviderProperty("AscensionReward"), FlatBufferProviderProperty, GuidReference(typeof(AscensionRewardData))]
    public string ascensionRewardId { get; }

    public bool isContentSpecific => true;

    public ModifierData[] modifierDatas => [.. businessSeasonDatas.SelectMany(scheme => scheme.modifierDatas)];

    public static SeasonData Create() => new(NewId.Text());

    public virtual ISavedData CreateSavedData() =>
        new SeasonSavedData(false, new GoalSequenceSavedData[goalDataSequences.Length]);

    public virtual ISeason CreateSeason(
        IUserData userData,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        IDifficultyManager difficultyManager
    ) => new Season(new(userData, rewardManager, currencyManager, economy, dataManager, actionManager, difficultyManager, this));
}
