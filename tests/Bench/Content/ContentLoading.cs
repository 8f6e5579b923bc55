/*
 * Compares two ways to get a season's records into memory. The constructor builds the content
 * files into a temporary folder and reads four of them. Ours loads those bytes into a new manager,
 * while Plain goes through the sheets afresh and adds each row to a new DataManager. The folder
 * stays until Dispose, because the import's ContentBuild names it too.
 */
using Vantor.ContentTools;
using Vantor.Play;

namespace Vantor.Bench;

/// <summary>A season with all that it needs, from its files and from the sheets that people edit.</summary>
public sealed class ContentLoading : IComparison, IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;
    private readonly byte[] global;
    private readonly byte[] main;
    private readonly byte[] season;
    private readonly byte[] story;

    public ContentLoading()
    {
        new ContentFiles().Run(new ContentBuild(Repository.Content, folder));
        // Read once here, so that Ours doesn't measure reading from the disk.
        global = Read("global.bytes");
        main = Read("contents/content_vantorcontent1.bytes");
        season = Read("episodes/episode_episode1.bytes");
        story = Read("plotpoints/plotpoints_episode1.bytes");
    }

    public string What => "loading the four files of a season against importing the sheets";

    public void Ours()
    {
        var manager = FlatBufferContentManager.WithoutRecords();
        manager.LoadGlobalData(global);
        manager.LoadContentData(main);
        manager.LoadEpisodeData(season);
        manager.LoadPlotpointData(story);
    }

    public void Plain() => Import();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private void Import()
    {
        var records = new DataManager();
        records.Load(null);
        // Each record is added under its run-time type, whatever type Record is declared with.
        foreach (var row in new SheetFolder(new ContentBuild(Repository.Content, folder)).Rows)
            records.AddData(row.Record.id, row.Record, row.Record.GetType());
    }

    private byte[] Read(string file) => File.ReadAllBytes(Path.Combine(folder, file));
}
