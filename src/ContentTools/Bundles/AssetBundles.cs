using System.Collections.Concurrent;
using System.Threading.Tasks;
using SkiaSharp;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// Checks the views, records and pictures of the asset folder and packs them into bundles. What hasn't changed since the
/// last build stays as it is.
/// </summary>
public sealed class AssetBundles : IBuildStep
{
    /// <summary>To be raised when the same content must give other bundles.</summary>
    internal const string Version = "9";

    public void Run(ContentBuild build)
    {
        var folder = Path.Combine(build.ContentFolder, "AssetBundles");
        if (!Directory.Exists(folder))
            return;

        SKGraphics.Init(); // lets Skia use the instructions of newer processors
        var assets = AssetsIn(folder).Concat(AssetsIn(build.MadeAssets)).ToList();
        var drawings = new Dictionary<string, Drawing>();
        PictureSettings settings = null!;
        if (!build.Check("pictures", () => ReadDrawings(assets, settings = new PictureSettings(folder), drawings)))
            return;

        build.Check("sounds", () => ReadSounds(assets));

        var uses = new PictureUses();
        var textIds = build.Texts.Keys.ToHashSet();
        var bundles = assets
            .SelectMany(asset => asset.Bundles.Select(bundle => (bundle, asset)))
            .GroupBy(one => one.bundle, one => one.asset)
            .ToList();
        var sources = bundles.GroupBy(bundle => BundleNames.SourceOf(bundle.Key)).ToList();
        var checks = sources.ToDictionary(
            source => source.Key,
            source => new ViewCheck(folder, source, drawings, settings, textIds, uses)
        );
        if (build.Check("views", () => CheckViews(checks.Values)))
        {
            var tests = new ABTestFiles(Path.Combine(OutputOf(build), "ABTests"));
            tests.Clear();
            var writer = new BundleWriter(new PicturePacker(uses, drawings));
            Task.WhenAll(sources.Select(source => Pack(build, source, checks[source.Key], writer, drawings, settings, tests)))
                .GetAwaiter()
                .GetResult();
        }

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
                .Order(StringComparer.Ordinal)
                .Select(path => new SourceAsset(Path.GetRelativePath(folder, path).Replace('\\', '/'), path));

    private static void ReadDrawings(List<SourceAsset> assets, PictureSettings settings, Dictionary<string, Drawing> drawings)
    {
        var faults = new ConcurrentBag<ContentFault>();
        var read = assets
            .Where(asset => asset.IsPicture)
            .AsParallel()
            .AsOrdered()
            .Select(asset => (asset.AssetName, ReadDrawing(asset, faults)));
        foreach (var (name, drawing) in read)
        {
            if (drawing is not null)
                drawings.Add(name, drawing);
        }

        ContentFaultException.ThrowIfAny(faults);
        foreach (var (name, drawing) in settings.Make(drawings).ToList())
        {
            var asset = new SourceAsset(name + ".png", "");
            assets.Add(asset);
            drawings.Add(asset.AssetName, drawing);
        }
    }

    private static void ReadSounds(List<SourceAsset> assets) =>
        ContentFaultException.ThrowIfAny([
            .. assets.Where(asset => asset.Kind is AssetKind.Sound).Select(FindFault).OfType<ContentFault>(),
        ]);

    private static ContentFault? FindFault(SourceAsset sound)
    {
        try
        {
            SoundClip.Load(sound.FullPath);
            return null;
        }
        catch (InvalidDataException exception)
        {
            return new ContentFault(sound.FullPath, 1, exception.Message);
        }
    }

    private static Drawing? ReadDrawing(SourceAsset asset, ConcurrentBag<ContentFault> faults)
    {
        try
        {
            return Drawing.Read(asset.FullPath);
        }
        catch (InvalidDataException exception)
        {
            faults.Add(new ContentFault(asset.FullPath, 1, exception.Message));
            return null;
        }
    }

    private static void CheckViews(IEnumerable<ViewCheck> checks) =>
        ContentFaultException.ThrowIfAny([.. checks.SelectMany(check => check.FindFaults()).Distinct()]);

    private static async Task Pack(
        ContentBuild build,
        IGrouping<string, IGrouping<string, SourceAsset>> source,
        ViewCheck check,
        BundleWriter writer,
        Dictionary<string, Drawing> drawings,
        PictureSettings settings,
        ABTestFiles tests
    )
    {
        var output = new BundleFolder(Path.Combine(OutputOf(build), source.Key), Path.Combine(build.Cache, source.Key));
        var isTest = BundleNames.IsABTest(source.Key);
        await Parallel.ForEachAsync(source, async (bundle, _) =>
        {
            var content = bundle
                .Select(asset => new BundleContent(asset, [.. check.EntriesOf(asset, drawings, settings)]))
                .ToList();
            var pictureCache = Path.Combine(build.Cache, "pictures", bundle.Key + ".json");
            Func<string, Task> write = path => writer.Write(path, content, pictureCache);
            if (isTest)
                await tests.Add(Path.GetFileName(bundle.Key), write);
            else
                await output.Update(bundle.Key, Version + writer.InputsOf(content), write);
        });
        if (!isTest)
            output.Finish();
    }

    private static string OutputOf(ContentBuild build) => Path.Combine(build.OutputFolder, "AssetBundles", "Android");
}
