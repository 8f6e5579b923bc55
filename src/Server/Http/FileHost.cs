using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.FileProviders;

namespace Vantor.Server;

/// <summary>Delivers the asset bundles, and the pages that the game opens in the browser, such as the terms.</summary>
internal static class FileHost
{
    private static readonly string[] Methods = ["GET", "HEAD"];

    /// <summary>There is one build of the bundles, whichever version a game asks for.</summary>
    public static void MapFiles(this IEndpointRouteBuilder server, string content)
    {
        var bundles = Files(Path.Combine(content, "AssetBundles", "Android"), "application/octet-stream");
        var pages = Files(Path.Combine(content, "pages"), "text/html; charset=utf-8");
        server.MapMethods("/AssetBundles/Android/{version}/{**name}", Methods, (string name) => bundles(name));
        server.MapGet("/pages/{name}", (string name) => pages($"{name}.html"));
        server.MapGet("/hc/en-us", () => pages("help.html")); // the game's support link
    }

    private static Func<string, IResult> Files(string folder, string type)
    {
        var path = Path.GetFullPath(folder); // nothing outside it is found
        IFileProvider files = Directory.Exists(path) ? new PhysicalFileProvider(path) : new NullFileProvider();
        return name =>
            files.GetFileInfo(name) is { Exists: true, Name: not "", PhysicalPath: { } file } // no name: a slash at the end
                ? Results.File(file, type, enableRangeProcessing: true)
                : Results.NotFound();
    }
}
