using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Vantor.ContentTools;

/// <summary>What the server hands out as it stands: the remote configuration, and the pages for the browser.</summary>
public sealed partial class ServedFiles : IBuildStep
{
    private const string RemoteConfig = "remote-config.json";
    private const string Pages = "pages";

    /// <summary>Goes around every page, with the places {title} and {page}.</summary>
    private const string Frame = "_frame.html";

    public void Run(ContentBuild build)
    {
        build.Check("remote configuration", () => CopyRemoteConfig(build));
        build.Check("pages", () => WritePages(build));
    }

    private static void CopyRemoteConfig(ContentBuild build)
    {
        var source = Path.Combine(build.ContentFolder, RemoteConfig);
        try
        {
            if (JsonNode.Parse(File.ReadAllText(source)) is not JsonObject all || all.Any(one => one.Value is not JsonObject))
                throw new JsonException("Write an object that has an object of fields for each parameter.");
        }
        catch (JsonException problem)
        {
            throw ContentFaultException.In(source, problem);
        }

        File.Copy(source, Path.Combine(build.OutputFolder, RemoteConfig), overwrite: true);
    }

    private static void WritePages(ContentBuild build)
    {
        var source = Path.Combine(build.ContentFolder, Pages);
        var output = Directory.CreateDirectory(Path.Combine(build.OutputFolder, Pages));
        foreach (var old in output.GetFiles())
            old.Delete();

        var frame = File.ReadAllText(Path.Combine(source, Frame));
        foreach (var file in Directory.GetFiles(source, "*.html").Where(file => Path.GetFileName(file) != Frame))
        {
            var page = File.ReadAllText(file);
            if (Heading().Match(page) is not { Success: true } heading)
                throw new ContentFaultException(file, 1, "A page begins with its title in <h1>.");

            var whole = frame.Replace("{title}", heading.Groups[1].Value).Replace("{page}", page);
            File.WriteAllText(Path.Combine(output.FullName, Path.GetFileName(file)), whole);
        }
    }

    [GeneratedRegex("<h1>(.+?)</h1>")]
    private static partial Regex Heading();
}
