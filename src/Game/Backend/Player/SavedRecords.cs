/*
 * Creates and loads a record's state on first request, then hands out the same object from memory.
 * Changes reach the game save only through Save.
 */
namespace Vantor;

/// <summary>The player's state of static records: always the same object for a key, until it is deleted.</summary>
internal sealed class SavedRecords(IKeyValueGameSave gameSave)
{
    private readonly Dictionary<string, ISavedData> records = [];

    public ISavedData Get(string key, IStaticData record)
    {
        if (records.TryGetValue(key, out var savedData))
            return savedData;

        savedData = record.CreateSavedData();
        savedData.Load(key, gameSave);
        return records[key] = savedData;
    }

    public void Save()
    {
        // The keys are copied because Save(key) may remove entries during the loop.
        foreach (var key in records.Keys.ToArray())
            Save(key);
    }

    public void Save(string key)
    {
        if (!records.TryGetValue(key, out var savedData))
            return;

        // Forgotten here but still saved below; the next Get creates a new object.
        if (savedData.markedForDeletion)
            records.Remove(key);
        savedData.Save(key, gameSave);
    }

    public void Load()
    {
        foreach (var (key, savedData) in records)
            savedData.Load(key, gameSave);
    }

    /// <summary>
    /// Drops the objects without saving them.
    /// </summary>
    public void Clear() => records.Clear();
}
