namespace Vantor.ContentTools.Tests;

public sealed class NewsFilesTests : IDisposable
{
    private const string News = """
        [
          {
            "Title": "The Fair",
            "Timestamp": "2026-12-26T12:00:00Z",
            "Body": { "_message": "Come!", "_showInPopUp": true, "_imageName": "fair.png", "_buttonURL": "pages/fair" }
          }
        ]
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("alley-news-").FullName;

    public NewsFilesTests()
    {
        Write("news/fair.png", "");
        Write("pages/fair.html", "");
    }

    [Theory]
    [InlineData("", "", "")]
    [InlineData("2026-12-26", "Tuesday, ", "news.json(4): error : ")]
    [InlineData("_message", "_text", "news.json(5): error : ")]
    [InlineData("true", "\"yes\"", "news.json(5): error : ")]
    [InlineData("fair.png", "duck.png", "news.json(5): error : There is no picture duck.png")]
    [InlineData("fair.png", "fair.jpg", "news.json(5): error : fair.jpg needs a name")]
    [InlineData("pages/fair", "pages/duck", "news.json(5): error : There is no page pages/duck")]
    public void News_that_the_game_would_not_show_are_named(string old, string text, string named)
    {
        Write("news/news.json", old.Length == 0 ? News : News.Replace(old, text));
        var build = new ContentBuild(folder, Path.Combine(folder, "out"));

        new NewsFiles().Run(build);

        Assert.Equal(named.Length == 0, build.Report.isSuccess);
        Assert.Contains(named, build.Report.Summary().ToString(), StringComparison.Ordinal);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private void Write(string path, string text)
    {
        path = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
