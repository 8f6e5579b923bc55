using Vantor.ContentTools;

namespace Vantor.Bench;

/// <summary>A season with all that it needs, from its files and from the sheets that people edit.</summary>
public sealed class ContentLoading : IComparison, IDisposable
{
    private readonly string content = FindContent();
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;
    private readonly byte[] global;
    private readonly byte[] main;
    private readonly byte[] season;

    public ContentLoading()
    {
        var manager = new FlatBufferContentManager(Import());
        manager.SaveGlobalData(folder);
        manager.SaveContentData("VantorContent1", folder);
        manager.SaveEpisodeData("Episode8", folder);
        global = File.ReadAllBytes(Path.Combine(folder, "global.bytes"));
        main = File.ReadAllBytes(Path.Combine(folder, "contents", "content_vantorcontent1.bytes"));
        season = File.ReadAllBytes(Path.Combine(folder, "episodes", "episode_episode8.bytes"));
    }

    public string What => "loading the files of a season against importing the sheets";

    public void Ours()
    {
        var manager = new FlatBufferContentManager(Empty());
        manager.LoadGlobalData(global);
        manager.LoadContentData(main);
        manager.LoadEpisodeData(season);
    }

    public void Plain() => Import();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static string FindContent()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "sheets")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The folder content isn't above the program");
        return Path.Combine(folder.FullName, "content");
    }

    private static DataManager Empty()
    {
        var records = new DataManager();
        records.Load(null);
        return records;
    }

    private DataManager Import()
    {
        var records = Empty();
        foreach (var row in new SheetFolder(new ContentBuild(content, folder)).Rows)
            records.AddData(row.Record.id, row.Record, row.Record.GetType());
        return records;
    }
}
