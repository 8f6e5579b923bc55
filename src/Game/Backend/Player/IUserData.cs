namespace Vantor;

/// <summary>The player: who it is, which content is played, and the saved state of every record.</summary>
public interface IUserData
{
    Action? onContentChanged { get; set; }

    bool isNew { get; set; }

    string contentId { get; set; }

    void SetDirty();

    void Load(IGlobalUpdateManager globalUpdateManager, Action<IUserData>? callback);

    void Cleanup();

    void Clear();

    /// <summary>Writes every record's state into the game save.</summary>
    void ForceSave();

    /// <summary>Writes the state kept under a key of <see cref="GetSavedDataKey{T}"/>.</summary>
    void ForceSave(string key);

    /// <summary>The player's state of a static record; always the same object until it is deleted.</summary>
    ISavedData GetSavedData<T>(string id, IDataManager dataManager)
        where T : class, IStaticData;

    string GetSavedDataKey<T>(string id, IDataManager dataManager)
        where T : class, IStaticData;
}
