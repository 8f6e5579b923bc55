using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

/// <summary>
/// The content files of one data version: as one document to be uploaded, or each with a registry of its own, to be looked
/// into and checked.
/// </summary>
public sealed class VantorContentFlatbufferDirectory
{
    private readonly FlatbufferDirectorySubfolder episodes;
    private readonly FlatbufferDirectorySubfolder plotpoints;
    private readonly FlatbufferDirectorySubfolder contents;
    private readonly FlatbufferDirectoryFile global;

    /// <param name="baseDirectory">The folder, with the separator at its end.</param>
    public VantorContentFlatbufferDirectory(string baseDirectory, string version)
    {
        this.version = version;
        episodes = new(Path.Combine(baseDirectory, "episodes/"), "episode_episode", "episodeDataCollection", "Episode");
        plotpoints = new(Path.Combine(baseDirectory, "plotpoints/"), "plotpoints_episode", "plotpointDataCollection", "Episode");
        contents = new(
            Path.Combine(baseDirectory, "contents/"),
            "content_vantorcontent",
            "contentDataCollection",
            "VantorContent"
        );
        global = new(baseDirectory, "global", "globalDataCollection");
    }

    public string version { get; }

    public static FlatBufferContentManager CreateContentManager() => FlatBufferContentManager.WithoutRecords();

    public JsonObject GetBase64InJsonObject()
    {
        var document = new JsonObject();
        foreach (var item in new FlatbufferDirectoryItemBase[] { episodes, plotpoints, contents, global })
            document[item.jsonName] = item.GetBase64InJsonObject();
        return document;
    }

    public Dictionary<string, IDataManager> GetDataManagers()
    {
        var managers = new Dictionary<string, IDataManager>();
        Load(global, "", (manager, bytes) => manager.LoadGlobalData(bytes));
        Load(contents, "contents/", (manager, bytes) => manager.LoadContentData(bytes));
        Load(episodes, "episodes/", (manager, bytes) => manager.LoadEpisodeData(bytes));
        Load(plotpoints, "plotpoints/", (manager, bytes) => manager.LoadPlotpointData(bytes));
        return managers;

        void Load(FlatbufferDirectoryItemBase item, string folder, Action<FlatBufferContentManager, byte[]> load)
        {
            foreach (var (key, bytes) in item.GetByteData())
            {
                var manager = CreateContentManager();
                load(manager, bytes);
                managers[folder + key] = manager.dataManager;
            }
        }
    }
}

/// <summary>Every content file of a folder. A file's key is its name with the ids' own spelling.</summary>
public sealed class FlatbufferDirectorySubfolder(string directory, string fileName, string jsonName, string dataName)
    : FlatbufferDirectoryItemBase(directory, fileName, jsonName)
{
    public override JsonNode GetBase64InJsonObject()
    {
        var files = new JsonObject();
        foreach (var file in Files())
            files[KeyOf(file)] = GetFileAsBase64(file);
        return files;
    }

    /// <summary>Of two files with the same key the later one counts.</summary>
    public override Dictionary<string, byte[]> GetByteData() =>
        Files().GroupBy(KeyOf).ToDictionary(same => same.Key, same => File.ReadAllBytes(same.Last()));

    private IEnumerable<string> Files() => Directory.GetFiles(Folder, "*" + Ending).Order(StringComparer.Ordinal);

    private string KeyOf(string file) => Path.GetFileNameWithoutExtension(file).Replace(FileName, dataName);
}

/// <summary>One part of a folder of content files.</summary>
public abstract class FlatbufferDirectoryItemBase(string directory, string fileName, string jsonName)
{
    protected const string Ending = ".bytes";

    public string jsonName { get; } = jsonName;

    public bool isIncluded { get; set; } = true;

    protected string Folder { get; } = directory;

    protected string FileName { get; } = fileName;

    public static string GetFileAsBase64(string filePath) => Convert.ToBase64String(File.ReadAllBytes(filePath));

    public abstract JsonNode GetBase64InJsonObject();

    /// <summary>The files' bytes by their keys.</summary>
    public abstract Dictionary<string, byte[]> GetByteData();
}

public sealed class FlatbufferDirectoryFile(string directory, string fileName, string jsonName)
    : FlatbufferDirectoryItemBase(directory, fileName, jsonName)
{
    private string FilePath => Folder + FileName + Ending;

    public override JsonNode GetBase64InJsonObject() => JsonValue.Create(GetFileAsBase64(FilePath));

    public override Dictionary<string, byte[]> GetByteData() => new() { [FileName] = File.ReadAllBytes(FilePath) };
}
