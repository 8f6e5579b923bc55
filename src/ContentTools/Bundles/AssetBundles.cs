using SkiaSharp;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Checks the views, records, pictures and sounds of the asset folder, and packs them into bundles.</summary>
public sealed class AssetBundles : IBuildStep
{
    public void Run(ContentBuild build)
    {
        var folder = build.AssetFolder;
        if (!Directory.Exists(folder))
            return;

        SKGraphics.Init(); // lets Skia use the instructions of newer processors
        // What people have written counts more than what an earlier build has made.
        var assets = AssetsIn(folder).Concat(AssetsIn(build.MadeAssets)).DistinctBy(asset => asset.Name).ToList();
        PictureSet pictures = null!;
        if (!build.Check("pictures", () => pictures = new PictureSet(folder, assets)))
            return;

        build.Check("sounds", () =>
            assets.Where(asset => asset.Kind is AssetKind.Sound).Select(FindFault).OfType<ContentFault>()
        );

        var uses = new PictureUses();
        var textIds = build.Texts.Keys.ToHashSet();
        var sources = assets
            .Concat(pictures.Made)
            .SelectMany(asset => asset.Bundles.Select(bundle => (bundle, asset)))
            .GroupBy(one => one.bundle, one => one.asset)
            .GroupBy(bundle => BundleNames.SourceOf(bundle.Key))
            .ToList();
        var checks = sources.ToDictionary(source => source.Key, source => new ViewCheck(folder, source, pictures, textIds, uses));
        if (build.Check("views", () => checks.Values.SelectMany(check => check.FindFaults()).Distinct()))
            new BundlePacker(build, new PicturePacker(uses, pictures)).Pack(sources, checks).GetAwaiter().GetResult();

        foreach (var check in checks.Values)
            check.Dispose();
    }

    private static IEnumerable<SourceAsset> AssetsIn(string folder) =>
        !Directory.Exists(folder)
            ? []
            : Directory
                .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                .Where(path =>
                    Path.GetRelativePath(folder, path) != PictureSettings.FileName && !Path.GetFileName(path).StartsWith('.')
                )
                .Select(path => new SourceAsset(Path.GetRelativePath(folder, path).Replace('\\', '/'), path))
                .OrderBy(asset => asset.Name, StringComparer.Ordinal);

    private static ContentFault? FindFault(SourceAsset sound)
    {
        try
        {
            SoundClip.Load(sound.FullPath);
            return null;
        }
        catch (InvalidDataException exception)
        {
            return ContentFault.In(sound.FullPath, exception);
        }
    }
}
