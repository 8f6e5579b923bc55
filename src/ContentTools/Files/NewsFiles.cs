using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.ContentTools;

/// <summary>Checks the news, and copies them and their pictures for the server.</summary>
public sealed class NewsFiles : IBuildStep
{
    private const string Folder = "news";

    public void Run(ContentBuild build) =>
        build.Check("news", () => Copy(Path.Combine(build.ContentFolder, Folder), Path.Combine(build.OutputFolder, Folder)));

    private static void Copy(string source, string output)
    {
        Check(source);
        foreach (var old in Directory.CreateDirectory(output).GetFiles())
            old.Delete();
        foreach (var file in Directory.GetFiles(source))
            File.Copy(file, Path.Combine(output, Path.GetFileName(file)));
    }

    private static void Check(string folder)
    {
        var file = Path.Combine(folder, "news.json");
        try
        {
            foreach (var item in JsonNode.Parse(File.ReadAllText(file))!.AsArray())
            {
                if (
                    (string?)item?["Title"] is not { } title
                    || (DateTime?)item["Timestamp"] is null
                    || item["Body"] is not JsonObject body
                )
                    throw new JsonException("Each item needs a Title, a Timestamp and a Body.");
                if ((string?)body["_imageName"] is { Length: > 0 } picture && !File.Exists(Path.Combine(folder, picture)))
                    throw new JsonException($"{title}: there is no picture {picture}.");
            }
        }
        catch (Exception problem) when (problem is JsonException or InvalidOperationException or FormatException)
        {
            throw ContentFaultException.In(file, problem);
        }
    }
}
