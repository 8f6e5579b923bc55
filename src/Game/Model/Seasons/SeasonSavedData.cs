namespace Vantor;

/// <summary>The player's way through one season: whether it began, and where each goal slot stands.</summary>
public class SeasonSavedData : SavedRecord
{
    public const string HAS_STARTED = "hasStarted";
    public const string GOAL_SLOT_INDEX = "slotIndex";
    public const string GOAL_INDEX = "goalIndex";
    public const string GOAL_PROGRESSION = "progression";
    public const string GOAL_TARGET_PROGRESSION = "targetProgression";

    public SeasonSavedData(bool hasStarted, GoalSequenceSavedData[] goalSequenceSavedData)
    {
        this.hasStarted = hasStarted;
        this.goalSequenceSavedData = goalSequenceSavedData;
    }

    public bool hasStarted { get; private set; }

    public GoalSequenceSavedData[] goalSequenceSavedData { get; }

    public void BeginSeason() => hasStarted = true;

    public void Ascend()
    {
        hasStarted = false;
        foreach (var slot in goalSequenceSavedData)
            slot.Ascend();
    }

    public int GetNumberOfCompletedGoals() => goalSequenceSavedData.Sum(slot => slot.goalIndex);

    public override void Load(string id, IKeyValueGameSave gameSave)
    {
        base.Load(id, gameSave);
        for (var slot = 0; slot < goalSequenceSavedData.Length; slot++)
        {
            goalSequenceSavedData[slot] = new GoalSequenceSavedData(slot);
            goalSequenceSavedData[slot].Exchange(new SavedFields(SavedFields.Use.Read, id, gameSave), slot);
        }
    }

    /// <summary>A slot that has started over is removed by itself.</summary>
    public override void Save(string id, IKeyValueGameSave gameSave)
    {
        base.Save(id, gameSave);
        foreach (var (place, slot) in goalSequenceSavedData.Index())
        {
            var use = slot.markedForDeletion ? SavedFields.Use.Remove : SavedFields.Use.Write;
            slot.Exchange(new SavedFields(use, id, gameSave), place);
            slot.RemoveDeletionFlag();
        }
    }

    protected override void Exchange(SavedFields fields) => hasStarted = fields.Bool(HAS_STARTED, hasStarted);
}
