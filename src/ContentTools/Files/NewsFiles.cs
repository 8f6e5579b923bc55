using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.ContentTools;

/// <summary>Checks the news, and copies them and their pictures for the server.</summary>
public sealed class NewsFiles : IBuildStep
{
    private const string Folder = "news";

    /// <summary>The game leaves out what it doesn't know, and news that it can't read.</summary>
    private static readonly JsonSerializerOptions Strictly = new()
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public void Run(ContentBuild build) => build.Check("news", () =>
        {
            var source = Path.Combine(build.ContentFolder, Folder);
            Check(source, build.ContentFolder);
            Copy(source, Path.Combine(build.OutputFolder, Folder));
        });

    private static void Check(string folder, string contentFolder)
    {
        var file = Path.Combine(folder, "news.json");
        foreach (var body in Read(file).Select(item => item.Body))
        {
            if (
                body.imageName.Length > 0
                && (body.imageURL.Length == 0 || !body.imageName.EndsWith(".png", StringComparison.Ordinal))
            )
                throw new ContentFaultException([
                    ContentFault.At(
                        file,
                        body.imageName,
                        $"{body.imageName} needs a name of plain letters, digits, - and _ that ends in .png"
                    ),
                ]);
            if (body.imageName.Length > 0 && !File.Exists(Path.Combine(folder, body.imageName)))
                throw new ContentFaultException([ContentFault.At(file, body.imageName, $"There is no picture {body.imageName}")]);
            if (body.buttonURL.StartsWith("pages/") && !File.Exists(Path.Combine(contentFolder, body.buttonURL + ".html")))
                throw new ContentFaultException([ContentFault.At(file, body.buttonURL, $"There is no page {body.buttonURL}")]);
        }
    }

    private static NewsItem[] Read(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<NewsItem[]>(File.ReadAllText(file), Strictly) ?? [];
        }
        catch (JsonException problem)
        {
            throw ContentFaultException.In(file, problem);
        }
    }

    private static void Copy(string source, string output)
    {
        foreach (var old in Directory.CreateDirectory(output).GetFiles())
            old.Delete();
        foreach (var file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(output, Path.GetFileName(file)));
    }

    private sealed record NewsItem(string Title, DateTime Timestamp, TitleNewsDialogBodyJsonData Body);
}
