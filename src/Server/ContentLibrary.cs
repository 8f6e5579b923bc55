using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>The content files, and their records for whatever the server works out itself. All players share both.</summary>
internal sealed class ContentLibrary(string folder)
{
    private readonly ConcurrentDictionary<(string Content, string Episode), Lazy<IDataManager>> records = [];

    public string Version { get; } = DataVersion.Of(folder);

    public byte[] Read(string serviceCall, string id) =>
        Array.Find(ContentFileKind.All, kind => kind.ServiceCall == serviceCall) is { } kind ? Read(kind, id) : [];

    public bool IsContentCall(string serviceCall) => Array.Exists(ContentFileKind.All, kind => kind.ServiceCall == serviceCall);

    /// <summary>The settings of the game's balance and the events' times. A new object each time; empty without a file.</summary>
    public JsonObject ReadSettings()
    {
        var file = Path.Combine(folder, "settings.json");
        return File.Exists(file) ? JsonNode.Parse(File.ReadAllText(file))!.AsObject() : [];
    }

    /// <summary>The records of a content and, unless the id is empty, of one of its episodes.</summary>
    public IDataManager GetRecords(string contentId, string episodeId = "")
    {
        try
        {
            return records.GetOrAdd((contentId, episodeId), key => new(() => LoadRecords(key.Content, key.Episode))).Value;
        }
        catch
        {
            records.TryRemove((contentId, episodeId), out _); // otherwise the failure would be kept, even if only the disk was busy
            throw;
        }
    }

    /// <summary>The same for what a player is in the middle of: if that is missing, the call isn't to blame.</summary>
    /// <exception cref="IOException">A file can't be read, which may pass.</exception>
    public IDataManager GetPlayedRecords(string contentId, string episodeId = "")
    {
        try
        {
            return GetRecords(contentId, episodeId);
        }
        catch (RefusedException missing)
        {
            throw new FileNotFoundException(missing.Message, missing);
        }
    }

    /// <summary>
    /// Whether the content is there: an update may have removed an event that players have been to. What has been read once stays,
    /// also while the files are being replaced.
    /// </summary>
    public bool Has(string contentId) =>
        records.ContainsKey((contentId, "")) || Read(ContentFileKind.Content, contentId).Length > 0;

    /// <summary>Whether players can be paid this currency or card: an update may have withdrawn what they have won.</summary>
    public bool CanPay(string currencyId)
    {
        var alley = GetRecords(VantorLoadUtility.MAIN_GAME_CONTENT_ID);
        return alley.HasData<ICurrencyData>(currencyId)
            && alley.GetData<ICurrencyData>(currencyId) is not VantorCurrencyData { isActive: false };
    }

    /// <summary>The records of one type in all files of a kind. Reads the files anew.</summary>
    public List<T> ReadAll<T>(ContentFileKind kind)
        where T : class, IStaticData
    {
        var found = new List<T>();
        foreach (var file in Directory.GetFiles(folder, kind.NameOf("*")))
        {
            var files = FlatBufferContentManager.WithoutRecords();
            files.Load(kind, File.ReadAllBytes(file));
            found.AddRange(files.dataManager.GetAllData<T>());
        }

        return found;
    }

    private IDataManager LoadRecords(string contentId, string episodeId)
    {
        var files = FlatBufferContentManager.WithoutRecords();
        files.LoadGlobalData(Require(ContentFileKind.Global, ""));
        files.LoadContentData(Require(ContentFileKind.Content, contentId));
        if (episodeId.Length > 0)
            files.LoadEpisodeData(Require(ContentFileKind.Episode, episodeId));

        var data = files.dataManager;
        // A file is found by its id in any capitals. Each spelling would get records of its own here, and a state of its own.
        var isSpeltRight =
            data.HasData<IContentData>(contentId) && (episodeId.Length == 0 || data.HasData<ISeasonData>(episodeId));
        return isSpeltRight ? data : throw RefusedException.NotFound($"There is no content '{contentId}' with '{episodeId}'");
    }

    private byte[] Require(ContentFileKind kind, string id) =>
        Read(kind, id) is { Length: > 0 } bytes ? bytes : throw RefusedException.NotFound($"There is no content '{id}'");

    private byte[] Read(ContentFileKind kind, string id)
    {
        try
        {
            var path = kind.PathIn(folder, id);
            return File.Exists(path) ? File.ReadAllBytes(path) : [];
        }
        catch (ContentFileException problem)
        {
            throw RefusedException.MalformedData(problem.Message);
        }
    }
}
