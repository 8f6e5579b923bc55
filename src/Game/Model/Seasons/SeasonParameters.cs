using Tessaro.Core;

namespace Vantor;

public readonly struct SeasonParameters
{
    public readonly IUserData userData;
    public readonly IRewardManager rewardManager;
    public readonly ICurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly IDataManager dataManager;
    public readonly IActionManager actionManager;
    public readonly ISeasonData seasonData;
    public readonly IDifficultyManager difficultyManager;

    public SeasonParameters(
        IUserData userData,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        IDifficultyManager difficultyManager,
        ISeasonData seasonData
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(
            userData,
            rewardManager,
            currencyManager,
            economy,
            dataManager,
            actionManager,
            difficultyManager,
            seasonData
        );
        this.userData = userData;
        this.rewardManager = rewardManager;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.dataManager = dataManager;
        this.actionManager = actionManager;
        this.difficultyManager = difficultyManager;
        this.seasonData = seasonData;
    }
}

/// <summary>The player's way through one season: whether it began, and where each goal slot stands.</summary>
public class SeasonSavedData : ISavedData
{
    public const string HAS_STARTED = "hasStarted";
    public const string GOAL_SLOT_INDEX = "slotIndex";
    public const string GOAL_INDEX = "goalIndex";
    public const string GOAL_PROGRESSION = "progression";
    public const string GOAL_TARGET_PROGRESSION = "targetProgression";

    private string hasStartedKey = "";
    private string[] slotIndexKeys = [];
    private string[] goalIndexKeys = [];
    private string[] progressionKeys = [];
    private string[] targetKeys = [];

    public SeasonSavedData(bool hasStarted, GoalSequenceSavedData[] goalSequenceSavedData)
    {
        this.hasStarted = hasStarted;
        this.goalSequenceSavedData = goalSequenceSavedData;
    }

    public bool hasStarted { get; private set; }

    public GoalSequenceSavedData[] goalSequenceSavedData { get; private set; }

    public bool markedForDeletion { get; private set; }

    public virtual GameStateChange statesToDeleteSavedDataOn => GameStateChange.None;

    public void BeginSeason() => hasStarted = true;

    public void Ascend()
    {
        hasStarted = false;
        foreach (var slot in goalSequenceSavedData)
            slot.Ascend();
    }

    public int GetNumberOfCompletedGoals() => goalSequenceSavedData.Sum(slot => slot.goalIndex);

    public void MarkForDeletion() => markedForDeletion = true;

    public virtual void Load(string id, IKeyValueGameSave gameSave)
    {
        var count = goalSequenceSavedData.Length;
        hasStartedKey = SavedDataUtilities.GetKey(id, HAS_STARTED);
        slotIndexKeys = SavedDataUtilities.GetKeys(id, GOAL_SLOT_INDEX, count);
        goalIndexKeys = SavedDataUtilities.GetKeys(id, GOAL_INDEX, count);
        progressionKeys = SavedDataUtilities.GetKeys(id, GOAL_PROGRESSION, count);
        targetKeys = SavedDataUtilities.GetKeys(id, GOAL_TARGET_PROGRESSION, count);

        hasStarted = gameSave.GetBool(hasStartedKey, false);
        goalSequenceSavedData =
        [
            .. Enumerable
                .Range(0, count)
                .Select(slot => new GoalSequenceSavedData(
                    gameSave.GetInt(slotIndexKeys[slot], slot),
                    gameSave.GetInt(goalIndexKeys[slot], 0),
                    gameSave.GetDouble(progressionKeys[slot], 0),
                    gameSave.GetDouble(targetKeys[slot], 0)
                )),
        ];
    }

    public virtual void Save(string id, IKeyValueGameSave gameSave)
    {
        if (markedForDeletion)
            gameSave.RemoveBoolKey(hasStartedKey);
        else
            gameSave.SetBool(hasStartedKey, hasStarted);

        markedForDeletion = false;

        for (var slot = 0; slot < goalSequenceSavedData.Length; slot++)
        {
            if (goalSequenceSavedData[slot].markedForDeletion)
                RemoveSlot(slot, gameSave);
            else
                SaveSlot(slot, gameSave);
        }
    }

    private void SaveSlot(int slot, IKeyValueGameSave gameSave)
    {
        var saved = goalSequenceSavedData[slot];
        gameSave.SetInt(slotIndexKeys[slot], saved.slotIndex);
        gameSave.SetInt(goalIndexKeys[slot], saved.goalIndex);
        gameSave.SetDouble(progressionKeys[slot], saved.progression);
        gameSave.SetDouble(targetKeys[slot], saved.dynamicTargetProgression);
    }

    private void RemoveSlot(int slot, IKeyValueGameSave gameSave)
    {
        gameSave.RemoveIntKey(slotIndexKeys[slot]);
        gameSave.RemoveIntKey(goalIndexKeys[slot]);
        gameSave.RemoveDoubleKey(progressionKeys[slot]);
        gameSave.RemoveDoubleKey(targetKeys[slot]);
        goalSequenceSavedData[slot].RemoveDeletionFlag();
    }
}

/// <summary>One chapter of a content: its schemes, its goal slots, and the way out of it.</summary>
public interface ISeason : IModifier, IModifiable
{
    /// <summary>A slot received its goal, or none because its sequence is exhausted.</summary>
    Action<IGoal?, int>? onCreateGoal { get; set; }

    Action<IGoal>? onClaimGoal { get; set; }

    /// <summary>The season has been reset; its content loads the next one.</summary>
    Action<ISeason>? onAscend { get; set; }

    ICurrencyManager currencyManager { get; }

    IBusiness[] businesses { get; }

    /// <summary>One per slot; empty where the slot's sequence is exhausted.</summary>
    IGoal?[] goals { get; }

    ISeasonData seasonData { get; }

    SeasonSavedData seasonSavedData { get; }

    void LoadSeason(IContent content, ITimerService timerService);

    void UnloadSeason();

    void ClaimGoal(IGoal goal);

    bool CanAscend();

    void BeginAscend();

    IBusiness GetBusiness(string id);

    bool HasBusiness(string id);

    IGoal GetGoal(string id);

    void FireCreateGoal(IGoal? goal, int slotIndex);

    void FireClaimGoal(IGoal goal);

    void FireAscend();
}
