/*
 * Keeps the player's milestone index and collected currency for one event between sessions. Load
 * has to run before Save, because it builds the two keys that Save uses. MilestoneTrack changes
 * the values in memory through Progress and SetActiveMilestone, and they reach the game save only
 * with the next Save. MarkForDeletion turns that Save into a removal, unless RemoveDeletionFlag
 * comes first.
 */
namespace Vantor;

/// <summary>How far the player is in one event.</summary>
public sealed class VantorEventSavedData : ISavedData
{
    private string activeMilestoneIndexKey = "";
    private string collectionProgressKey = "";

    /// <summary>From 0; the number of milestones once all are complete.</summary>
    public int activeMilestoneIndex { get; private set; }

    /// <summary>All that was gained of the event's currency since it began.</summary>
    public double collectionProgress { get; private set; }

    public GameStateChange statesToDeleteSavedDataOn { get; set; }

    public bool markedForDeletion { get; private set; }

    public void Progress(double amount) => collectionProgress += amount;

    public void SetActiveMilestone(int index) => activeMilestoneIndex = index;

    public void Load(string id, IKeyValueGameSave gameSave)
    {
        activeMilestoneIndexKey = SavedDataUtilities.GetKey(id, nameof(activeMilestoneIndex));
        collectionProgressKey = SavedDataUtilities.GetKey(id, nameof(collectionProgress));
        // The fallback of 0 here and below starts a new player at the first milestone with nothing
        // collected.
        activeMilestoneIndex = gameSave.GetInt(activeMilestoneIndexKey, 0);
        collectionProgress = gameSave.GetDouble(collectionProgressKey, 0);
    }

    public void Save(string id, IKeyValueGameSave gameSave)
    {
        if (markedForDeletion)
        {
            gameSave.RemoveIntKey(activeMilestoneIndexKey);
            gameSave.RemoveDoubleKey(collectionProgressKey);
            // The flag covers one Save. The values in memory aren't reset, so a further Save
            // writes them again.
            markedForDeletion = false;
            return;
        }

        gameSave.SetInt(activeMilestoneIndexKey, activeMilestoneIndex);
        gameSave.SetDouble(collectionProgressKey, collectionProgress);
    }

    public void MarkForDeletion() => markedForDeletion = true;

    public void RemoveDeletionFlag() => markedForDeletion = false;
}
