using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.FileProviders;

namespace Vantor.Server;

/// <summary>Delivers the asset bundles. There is one build of them, whichever version a game asks for.</summary>
internal static class AssetHost
{
    private const string Folder = "AssetBundles/Android";

    private static readonly string[] Methods = ["GET", "HEAD"];

    public static void MapAssets(this IEndpointRouteBuilder server, string contentFolder)
    {
        var bundles = Path.GetFullPath(Path.Combine(contentFolder, Folder));
        if (!Directory.Exists(bundles))
            return;

        var files = new PhysicalFileProvider(bundles); // finds nothing outside its folder
        server.MapMethods($"/{Folder}/{{version}}/{{**name}}", Methods, (string name) =>
            files.GetFileInfo(name) is { Exists: true, PhysicalPath: { } path }
                ? Results.File(path, "application/octet-stream", enableRangeProcessing: true)
                : Results.NotFound()
        );
    }
}
