/*
 * Keeps saved data in memory by key and creates or loads it on first request, so later requests
 * share one object. ForceSave writes the records into Save; Restart does so and then forgets them,
 * so the next request has to read them back. Clear empties the save as well.
 */
namespace Vantor.Tests;

/// <summary>A player's record without a game server: state by key, in a game save of its own.</summary>
internal sealed class TestPlayer : IUserData
{
    private readonly Dictionary<string, ISavedData> records = [];
    private string content = "Main";

    public VantorGameSave Save { get; } = new();

    public Action? onContentChanged { get; set; }

    public bool isNew { get; set; }

    public string contentId
    {
        get => content;
        set
        {
            // The callback runs on each assignment, even of the same value.
            content = value;
            onContentChanged?.Invoke();
        }
    }

    public void SetDirty() { }

    public void Load(IGlobalUpdateManager globalUpdateManager, Action<IUserData>? callback) => callback?.Invoke(this);

    public void Cleanup() => Clear();

    public void Clear()
    {
        records.Clear();
        Save.Clear();
    }

    public void ForceSave()
    {
        // Loops over a copy of the keys, since saving a record can remove it.
        foreach (var key in records.Keys.ToArray())
            ForceSave(key);
    }

    public void ForceSave(string key)
    {
        if (!records.TryGetValue(key, out var record))
            return;

        if (record.markedForDeletion)
            records.Remove(key);
        // A record marked for deletion is still asked to save after its removal.
        record.Save(key, Save);
    }

    /// <summary>What closing the game and starting it again leaves: the save.</summary>
    public void Restart()
    {
        ForceSave();
        records.Clear();
        // Keeps the closed game from hearing later changes of content.
        onContentChanged = null;
    }

    public ISavedData GetSavedData<T>(string id, IDataManager dataManager)
        where T : class, IStaticData
    {
        var key = GetSavedDataKey<T>(id, dataManager);
        if (records.TryGetValue(key, out var known))
            return known;

        var record = dataManager.GetData<T>(id).CreateSavedData();
        record.Load(key, Save);
        records.Add(key, record);
        return record;
    }

    /// <summary>
    /// Content-specific ids get a prefix, such as Main.Cans, so each content has its own state.
    /// </summary>
    public string GetSavedDataKey<T>(string id, IDataManager dataManager)
        where T : class, IStaticData => dataManager.GetData<T>(id).isContentSpecific ? $"{contentId}.{id}" : id;
}
