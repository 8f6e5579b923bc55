namespace Vantor;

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
