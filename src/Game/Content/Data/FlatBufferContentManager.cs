using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Takes content files from the player's data folder, or else from the game server, and remembers what each of them
/// brought.
/// </summary>
public partial class FlatBufferContentManager : IContentManager
{
    public const string LOAD_GLOBAL_DATA_SERVICE_CALL = "service/getGlobalData";
    public const string LOAD_CONTENT_DATA_SERVICE_CALL = "service/getContentData";
    public const string LOAD_EPISODE_DATA_SERVICE_CALL = "service/getEpisodeData";
    public const string LOAD_PLOTPOINT_DATA_SERVICE_CALL = "service/getPlotpointData";

    private readonly List<LoadedFile> loadedFiles = [];
    private IDataManager? _dataManager;
    private ContentFileSource? source;

    public FlatBufferContentManager() { }

    /// <summary>For files whose bytes are at hand.</summary>
    public FlatBufferContentManager(IDataManager dataManager) => _dataManager = dataManager;

    /// <summary>A file can't be had.</summary>
    public event OnServiceCallError? onBackendError;

    public IDataManager dataManager => _dataManager ?? throw NotInitialised();

    /// <summary>Has no records yet, for tools and servers that bring the files' bytes.</summary>
    public static FlatBufferContentManager WithoutRecords()
    {
        var records = new DataManager();
        records.Load(null);
        return new FlatBufferContentManager(records);
    }

    public void Load(Action<IContentManager>? callback) => callback?.Invoke(this);

    public void Init(IDataManager dataManager, IBackendManager backendManager, Action<string>? onError, Action? onInitialized)
    {
        _dataManager = dataManager;
        source = new ContentFileSource(backendManager);
        loadedFiles.Clear();
        LoadGlobalData(onError, onInitialized);
    }

    public void Cleanup()
    {
        _dataManager = null;
        source = null;
        loadedFiles.Clear();
    }

    public void LoadGlobalData(Action<string>? onError, Action? onLoaded) => Start(ContentFileKind.Global, "", onError, onLoaded);

    public void LoadGlobalData(byte[] bytes) => Load(ContentFileKind.Global, bytes);

    public void UnloadGlobalData() => Unload(ContentFileKind.Global);

    public void SaveGlobalData(string outputPath) => new ContentExport(dataManager).SaveGlobalData(outputPath);

    public void LoadContentData(string contentId, Action<string>? onError, Action? onLoaded) =>
        Start(ContentFileKind.Content, contentId, onError, onLoaded);

    public void LoadContentData(byte[] bytes) => Load(ContentFileKind.Content, bytes);

    public void UnloadContentData(string contentId) =>
        Unload(ContentFileKind.Content, dataManager.GetData<VantorContentData>(contentId).id);

    public void SaveContentData(string contentId, string outputPath) =>
        new ContentExport(dataManager).SaveContentData(contentId, outputPath);

    public void LoadEpisodeData(string episodeId, Action<string>? onError, Action? onLoaded) =>
        LoadOnlyEpisodeData(episodeId, onError, () => LoadStoryOf(episodeId, onError, onLoaded));

    public void LoadOnlyEpisodeData(string episodeId, Action<string>? onError, Action? onLoaded) =>
        Start(ContentFileKind.Episode, episodeId, onError, onLoaded);

    public void LoadEpisodeData(byte[] bytes) => Load(ContentFileKind.Episode, bytes);

    public static bool DoesContentContainStoreCategoryData(
        IEnumerable<VantorContentData> contents,
        StoreCategoryData storeCategory
    ) => contents.Any(content => content.storeCategoryIds.Contains(storeCategory.id));

    /// <summary>Whether one of the contents plays the episode, in whichever playthrough.</summary>
    public static bool DoesContentContainEpisodeData(IEnumerable<ContentData> contents, string episodeId) =>
        contents.SelectMany(EpisodeIdsOf).Contains(episodeId);

    public bool DoesContentContainCharacterData(IEnumerable<ContentData> contents, ICharacterData character) =>
        contents.Any(content => DoesContentContainCharacterData(content, character));

    /// <summary>Whether the character works at a scheme of the content. Its episodes must be loaded.</summary>
    public bool DoesContentContainCharacterData(ContentData content, ICharacterData character) =>
        EpisodeIdsOf(content)
            .SelectMany(id => dataManager.GetData<EpisodeData>(id).businessSeasonDatas)
            .Any(scheme =>
                dataManager.GetData<VantorSchemeData>(scheme.businessId).associatedCharacterIds.Contains(character.id)
            );

    /// <summary>Removes a season and its story. What other files had brought before stays.</summary>
    public void UnloadEpisodeData(string episodeId)
    {
        Unload(ContentFileKind.Episode, dataManager.GetData<EpisodeData>(episodeId).id);
        Unload(ContentFileKind.Plotpoints);
    }

    public void SaveEpisodeData(string episodeId, string outputPath) =>
        new ContentExport(dataManager).SaveEpisodeData(episodeId, outputPath);

    /// <param name="episodeId">The id of the season's story controller without its "Controller".</param>
    public void LoadPlotpointData(string episodeId, Action<string>? onError, Action? onLoaded) =>
        Start(ContentFileKind.Plotpoints, episodeId, onError, onLoaded);

    public void LoadPlotpointData(byte[] bytes) => Load(ContentFileKind.Plotpoints, bytes);

    /// <summary>Writes the season's story, or an empty file where it has none.</summary>
    public void SavePlotpointData(string episodeId, string outputPath) =>
        new ContentExport(dataManager).SavePlotpointData(episodeId, outputPath);

    /// <summary>
    /// The rewards that a record names although none of the files loaded with it would hold them: bundles and timer crates
    /// have a place only in the file of a content that uses them itself.
    /// </summary>
    public IEnumerable<(IStaticData Owner, string RewardId)> FindRewardsWithoutPlace(VantorContentData content) =>
        new ContentExport(dataManager).FindRewardsWithoutPlace(content);

    /// <exception cref="ContentFileException">The file is damaged.</exception>
    internal void Load(ContentFileKind kind, byte[] bytes) => Register(kind, kind.Format.Read(bytes));

    private static InvalidOperationException NotInitialised() => new("The content manager is used before its Init");

    private static IEnumerable<string> EpisodeIdsOf(ContentData content) =>
        content.playthroughDatas.SelectMany(slot => slot.playthroughSeasonPairs).Select(pair => pair.seasonDataId);

    private void LoadStoryOf(string episodeId, Action<string>? onError, Action? onLoaded)
    {
        if (dataManager.HasData<EpisodeData>(episodeId))
        {
            LoadPlotpointData(ContentFileKind.StoryIdOf(dataManager.GetData<EpisodeData>(episodeId)), onError, onLoaded);
            return;
        }

        var message = $"EpisodeId could not be loaded as it was not in the DataManager: {episodeId}";
        if (onError is null)
            Log.Error(message);
        else
            onError(message);
    }

    private void Start(ContentFileKind kind, string id, Action<string>? onError, Action? onLoaded) =>
        _ = new Task(Retrieve(kind, id, onError, onLoaded));

    private IEnumerator Retrieve(ContentFileKind kind, string id, Action<string>? onError, Action? onLoaded)
    {
        yield return null; // the caller may still want to subscribe to onBackendError

        var source = this.source ?? throw NotInitialised();
        var bytes = source.ReadFile(kind, id);
        var records = Read(kind, id, bytes);

        if (records is null && bytes is not { Length: 0 })
        {
            var reply = source.AskServer(kind, id);
            yield return new Until(() => reply.HasCome);

            if (reply.Bytes is null)
            {
                onError?.Invoke(reply.Message);
                onBackendError?.Invoke(reply.Error, reply.Message);
                yield break;
            }

            records = Read(kind, id, reply.Bytes);
        }

        if (records is null)
        {
            ReportEmpty(kind, id, onError);
            yield break;
        }

        Register(kind, records);
        onLoaded?.Invoke();
    }

    /// <returns>Null when the file is empty or damaged.</returns>
    private static IReadOnlyList<FiledRecord>? Read(ContentFileKind kind, string id, byte[]? bytes)
    {
        if (bytes is null or [])
            return null;

        try
        {
            return kind.Format.Read(bytes);
        }
        catch (ContentFileException damage)
        {
            Log.Warning($"{kind.NameOf(id)} is damaged and not used. {damage.Message}");
            return null;
        }
    }

    private void ReportEmpty(ContentFileKind kind, string id, Action<string>? onError)
    {
        var message = string.Format(kind.EmptyMessage, id);
        onError?.Invoke(message);
        if (kind.IsVital)
            onBackendError?.Invoke(BackendResponseError.NetworkError, message);
    }

    private void Register(ContentFileKind kind, IReadOnlyList<FiledRecord> records)
    {
        loadedFiles.Add(new(kind, records));
        foreach (var record in records)
            record.AddTo(dataManager);
    }

    /// <param name="id">The id of the file's first record; without it all files of the kind go.</param>
    private void Unload(ContentFileKind kind, string? id = null)
    {
        foreach (var file in loadedFiles.Where(Leaves).ToArray())
        {
            loadedFiles.Remove(file);
            foreach (var record in file.Records)
                record.RemoveFrom(dataManager);
        }

        bool Leaves(LoadedFile file) => file.Kind == kind && (id is null || file.Records.FirstOrDefault()?.Record.id == id);
    }

    private sealed record LoadedFile(ContentFileKind Kind, IReadOnlyList<FiledRecord> Records);
}

/// <summary>A content file can't be read, or a record doesn't fit into one.</summary>
public sealed class ContentFileException(string message) : Exception(message);
