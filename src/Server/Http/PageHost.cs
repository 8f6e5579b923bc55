using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.FileProviders;

namespace Vantor.Server;

/// <summary>Delivers the pages that the game opens in the browser, such as the terms.</summary>
internal static class PageHost
{
    public static void MapPages(this IEndpointRouteBuilder server, string contentFolder)
    {
        var pages = Path.GetFullPath(Path.Combine(contentFolder, "pages"));
        if (!Directory.Exists(pages))
            return;

        var files = new PhysicalFileProvider(pages); // finds nothing outside its folder
        server.MapGet("/pages/{name}", Page);
        server.MapGet("/hc/en-us", () => Page("help")); // the game's support link

        IResult Page(string name) =>
            files.GetFileInfo(name + ".html") is { Exists: true, PhysicalPath: { } path }
                ? Results.File(path, "text/html; charset=utf-8")
                : Results.NotFound();
    }
}
