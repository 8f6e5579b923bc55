namespace Vantor.ContentTools.Tests;

/// <summary>A copy of the game's real sheets in which a test changes single cells.</summary>
internal sealed class ChangedContent : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("alley-content-").FullName;

    public ChangedContent()
    {
        var assets = Path.Combine(Repository.Content, "AssetBundles");
        var figures = Directory.GetDirectories(Path.Combine(assets, "_Global/Characters"), "*", SearchOption.AllDirectories);
        var fairs = new[] { "PreShow", "event" }.SelectMany(part =>
            Directory.GetDirectories(assets, part, SearchOption.AllDirectories)
        );
        foreach (
            var part in new[]
            {
                "sheets",
                "texts/english",
                "story",
                "pages",
                "AssetBundles/_Global/CoreData/Databases",
                "AssetBundles/_Global/Store",
                "AssetBundles/_Global/Store/Products",
                "AssetBundles/_Global/Leaderboards",
                "AssetBundles/_Global/Leaderboards/Tiers",
                "AssetBundles/_Global/Leaderboards/Avatars",
                "AssetBundles/_Global/SpriteAtlases/CharIcons/CharIcons_Card",
                "AssetBundles/_Global/SpriteAtlases/SchemeIcons/SchemeIconsSmall_NoCircle",
                "AssetBundles/_Global/Prefabs/Schemes/Scenes",
            }.Concat(figures.Concat(fairs).Select(found => Path.GetRelativePath(Repository.Content, found)))
        )
        {
            Directory.CreateDirectory(Path.Combine(folder, part));
            foreach (var file in Directory.GetFiles(Path.Combine(Repository.Content, part)))
                File.Copy(file, Path.Combine(folder, part, Path.GetFileName(file)));
        }

        foreach (var file in new[] { "settings.json", LeaderboardContent.FileName, "AssetBundles/pictures.xml" })
            File.Copy(Path.Combine(Repository.Content, file), Path.Combine(folder, file));
    }

    public string Output => Path.Combine(folder, "out");

    /// <summary>For the rules that look into views.</summary>
    public void AddViews()
    {
        foreach (
            var file in Directory.GetFiles(Path.Combine(Repository.Content, "AssetBundles"), "*.xml", SearchOption.AllDirectories)
        )
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(Repository.Content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }

    /// <param name="id">Empty for the first row, whichever that is: goals come and go.</param>
    /// <param name="column">Stands for all that begin like it if it ends with a star.</param>
    public void Set(string sheet, string id, string column, string value)
    {
        var file = Path.Combine(folder, "sheets", sheet + ".csv");
        var table = new SheetTable(File.ReadAllText(file));
        var records = table.Records.Select(record => record.Cells).ToList();
        var row = id.Length == 0 ? records[0] : records.Single(cells => cells[Array.IndexOf(table.Header, "id")] == id);
        var columns = table.Header.Index().Where(named => IsMeant(named.Item)).Select(named => named.Index).ToList();
        Assert.NotEmpty(columns);
        foreach (var place in columns)
            row[place] = value;
        File.WriteAllLines(
            file,
            records
                .Prepend(table.Header)
                .Select(cells => string.Join(',', cells.Select(cell => $"\"{cell.Replace("\"", "\"\"")}\"")))
        );

        bool IsMeant(string name) =>
            column.EndsWith('*') ? name.StartsWith(column[..^1], StringComparison.Ordinal) : name == column;
    }

    public void Replace(string file, string old, string text)
    {
        var path = Path.Combine(folder, file);
        File.WriteAllText(path, File.ReadAllText(path).Replace(old, text));
    }

    public void Write(string file, string text) => File.WriteAllText(Path.Combine(folder, file), text);

    public ValidationReport Build() => Run().Report;

    public ContentBuild Run()
    {
        Directory.CreateDirectory(Output);
        var build = new ContentBuild(folder, Output);
        new ContentFiles().Run(build);
        return build;
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
