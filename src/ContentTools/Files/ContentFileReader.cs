namespace Vantor.ContentTools;

/// <summary>Loads content files by themselves. What a file holds follows from its name.</summary>
public static class ContentFileReader
{
    private static readonly Dictionary<string, Action<FlatBufferContentManager, byte[]>> Loads = new()
    {
        ["global"] = (manager, bytes) => manager.LoadGlobalData(bytes),
        ["content"] = (manager, bytes) => manager.LoadContentData(bytes),
        ["episode"] = (manager, bytes) => manager.LoadEpisodeData(bytes),
        ["plotpoints"] = (manager, bytes) => manager.LoadPlotpointData(bytes),
    };

    public static IDataManager Read(string file) => Read(file, File.ReadAllBytes(file));

    /// <summary>The records that the bytes of a file bring.</summary>
    /// <exception cref="ContentFileException">The file is damaged, or its name is that of no content file.</exception>
    public static IDataManager Read(string file, byte[] bytes)
    {
        if (!Loads.TryGetValue(Path.GetFileNameWithoutExtension(file).Split('_')[0], out var load))
            throw new ContentFileException($"{file} has not the name of a content file");

        var manager = FlatBufferContentManager.WithoutRecords();
        load(manager, bytes);
        return manager.dataManager;
    }
}
