using System.Globalization;

namespace Vantor;

/// <summary>How far one goal slot has come; the season's saved record keeps it.</summary>
public sealed class GoalSequenceSavedData(
    int slotIndex,
    int goalIndex = 0,
    double progression = 0,
    double dynamicTargetProgression = 0
)
{
    public int slotIndex { get; private set; } = slotIndex;

    /// <summary>The slot's live goal, which is also the number of goals claimed in it.</summary>
    public int goalIndex { get; private set; } = goalIndex;

    public double progression { get; private set; } = progression;

    /// <summary>The target as it was when the live goal started; 0 until then.</summary>
    public double dynamicTargetProgression { get; private set; } = dynamicTargetProgression;

    public bool isDone => dynamicTargetProgression > 0 && progression >= dynamicTargetProgression;

    public bool markedForDeletion { get; private set; }

    public void Progress(double value) => SetProgression(progression + value);

    public void SetProgression(double value) => progression = Math.Min(dynamicTargetProgression, value);

    public void SetTargetProgression(double targetProgression)
    {
        dynamicTargetProgression = targetProgression;
        SetProgression(progression);
    }

    public void Claim()
    {
        StartOver();
        goalIndex++;
    }

    public void Ascend()
    {
        StartOver();
        goalIndex = 0;
        markedForDeletion = true;
    }

    public void RemoveDeletionFlag() => markedForDeletion = false;

    /// <param name="slot">Ends each key.</param>
    internal void Exchange(SavedFields fields, int slot)
    {
        slotIndex = fields.Int(Key(SeasonSavedData.GOAL_SLOT_INDEX), slotIndex, otherwise: slot);
        goalIndex = fields.Int(Key(SeasonSavedData.GOAL_INDEX), goalIndex);
        progression = fields.Double(Key(SeasonSavedData.GOAL_PROGRESSION), progression);
        dynamicTargetProgression = fields.Double(Key(SeasonSavedData.GOAL_TARGET_PROGRESSION), dynamicTargetProgression);

        string Key(string field) => SavedDataUtilities.GetKey(field, slot.ToString(CultureInfo.InvariantCulture));
    }

    private void StartOver()
    {
        progression = 0;
        dynamicTargetProgression = 0;
    }
}
