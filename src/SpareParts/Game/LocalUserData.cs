using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A player without a game server. The state is a file on this device, written at the end of each frame that changed it.
/// </summary>
public class LocalUserData(IKeyValueGameSave gameSave, string filePath) : IUserData, ILateUpdateable
{
    public const string IS_NEW_ID = "Is New";
    public const string CONTENT_ID = "Content ID";

    private readonly SavedRecords records = new(gameSave);
    private IGlobalUpdateManager? globalUpdateManager;

    public Action? onContentChanged { get; set; }

    public bool isNew
    {
        get => gameSave.GetBool(IS_NEW_ID, true);
        set => gameSave.SetBool(IS_NEW_ID, value);
    }

    public string contentId
    {
        get => gameSave.GetString(CONTENT_ID, "");
        set
        {
            gameSave.SetString(CONTENT_ID, value);
            onContentChanged?.Invoke();
        }
    }

    public void SetDirty() => gameSave.SetDirty();

    /// <exception cref="CorruptedFileException">The file doesn't end as it should.</exception>
    public void Load(IGlobalUpdateManager globalUpdateManager, Action<IUserData>? callback)
    {
        if (File.Exists(filePath))
            Load();
        else
            Save();

        this.globalUpdateManager = globalUpdateManager;
        globalUpdateManager.AddToLateUpdate(this);
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        globalUpdateManager?.RemoveFromLateUpdate(this);
        globalUpdateManager = null;
        records.Clear();
    }

    public void Clear()
    {
        records.Clear();
        gameSave.Clear();
    }

    public void ForceSave()
    {
        gameSave.SetDirty();
        Save();
    }

    public void ForceSave(string key) => records.Save(key);

    public ISavedData GetSavedData<T>(string id, IDataManager dataManager)
        where T : class, IStaticData => records.Get(GetSavedDataKey<T>(id, dataManager), dataManager.GetData<T>(id));

    public string GetSavedDataKey<T>(string id, IDataManager dataManager)
        where T : class, IStaticData => dataManager.GetData<T>(id).isContentSpecific ? $"{contentId}|{id}" : id;

    public void DoLateUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (gameSave.isDirty)
            Save();
    }

    protected virtual void Load()
    {
        using var file = File.OpenRead(filePath);
        gameSave.Load(file);
    }

    /// <summary>The copy beside the file is for people.</summary>
    protected virtual void Save()
    {
        SaveRecords();
        Write(filePath + ".readable", gameSave.SaveAsPlainText);
        Write(filePath, gameSave.Save);
    }

    protected void SaveRecords() => records.Save();

    /// <summary>Either the old file is there or the new one, whenever the power goes.</summary>
    private static void Write(string path, Action<Stream> write)
    {
        var bytes = new MemoryStream();
        write(bytes);
        SafeFile.Write(path, bytes.ToArray());
    }
}

/// <summary>A player who is forgotten when the game ends.</summary>
public sealed class DummyUserData(IKeyValueGameSave gameSave) : LocalUserData(gameSave, "")
{
    protected override void Load() { }

    protected override void Save() => SaveRecords();
}
