/*
 * Registers a hosted call that lists the news, newest first, and a web route that serves their
 * pictures. Both look into the same folder, whose path is worked out once at registration, while
 * its files are looked up anew for each request.
 */
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vantor.Server;

/// <summary>Hands out the news of <c>content/news</c> and their pictures. They are read at each call, so they can change meanwhile.</summary>
internal sealed class NewsCalls : IServerFeature
{
    private const int MostItems = 20;

    public void Register(FeatureRegistry server)
    {
        var folder = Path.GetFullPath(Path.Combine(server.Settings.Content, "news"));
        // The game may ask for a number of items; otherwise MostItems applies.
        server.Calls.Add("hosted/getTitleNews", (_, fields, _) =>
            HostedCalls.Reply(Read(folder).Take(fields.Number("count", MostItems)))
        );
        server.MappingRoutes += routes => routes.MapGet("/news/{name}", (string name) => FindPicture(folder, name));
    }

    private static IEnumerable<HostedNewsItem> Read(string folder)
    {
        var file = Path.Combine(folder, "news.json");
        // A missing file means no news, not an error.
        return from item in File.Exists(file) ? JsonNode.Parse(File.ReadAllText(file))!.AsArray() : []
            let title = (string)item["Title"]!
            let time = (DateTime)item["Timestamp"]!
            orderby time descending
            select new HostedNewsItem(title, time, title, item["Body"]!.ToJsonString());
    }

    /// <summary>
    /// The name is only compared with the files found, never joined to a path, so it can pick
    /// nothing but a .png directly in the folder.
    /// </summary>
    private static IResult FindPicture(string folder, string name) =>
        (Directory.Exists(folder) ? Directory.GetFiles(folder, "*.png") : []).FirstOrDefault(file =>
            Path.GetFileName(file) == name
        )
            is { } picture
            ? Results.File(picture, "image/png")
            : Results.NotFound();
}
