using System.Collections.Concurrent;
using System.Text;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// Checks the views, records and pictures of the asset folder and packs them into bundles. What hasn't changed since the
/// last build stays as it is.
/// </summary>
public sealed class AssetBundles : IBuildStep
{
    /// <summary>To be raised when the same content must give other bundles.</summary>
    private const string Version = "1";

    public void Run(ContentBuild build)
    {
        var folder = Path.Combine(build.ContentFolder, "AssetBundles");
        if (!Directory.Exists(folder)) return;

        var assets = AssetsIn(folder).Concat(AssetsIn(build.MadeAssets)).ToList();
        var settings = new PictureSettings(folder);
        var drawings = new Dictionary<string, Drawing>();
        if (!build.Check("pictures", () => ReadDrawings(assets, settings, drawings))) return;

        using var check = new ViewCheck(folder, assets, drawings, settings, build.Texts.Keys);
        if (build.Check("views", () => ContentFaultException.ThrowIfAny(check.FindFaults()))) Pack(build, assets, check, drawings, settings);
    }

    private static IEnumerable<SourceAsset> AssetsIn(string folder) => !Directory.Exists(folder) ? [] : Directory
        .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Where(path => Path.GetRelativePath(folder, path) != PictureSettings.FileName && !Path.GetFileName(path).StartsWith('.'))
        .Order(StringComparer.Ordinal)
        .Select(path => new SourceAsset(Path.GetRelativePath(folder, path).Replace('\\', '/'), path));

    private static void ReadDrawings(List<SourceAsset> assets, PictureSettings settings, Dictionary<string, Drawing> drawings)
    {
        var faults = new ConcurrentBag<ContentFault>();
        foreach (var (name, drawing) in assets.Where(asset => asset.IsPicture).AsParallel().AsOrdered().Select(asset => (asset.AssetName, ReadDrawing(asset, faults))))
        {
            if (drawing is not null) drawings.Add(name, drawing);
        }

        ContentFaultException.ThrowIfAny(faults);
        foreach (var (name, drawing) in settings.Make(drawings).ToList())
        {
            var asset = new SourceAsset(name + ".png", "");
            assets.Add(asset);
            drawings.Add(asset.AssetName, drawing);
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

    private static void Pack(ContentBuild build, List<SourceAsset> assets, ViewCheck check, IReadOnlyDictionary<string, Drawing> drawings, PictureSettings settings)
    {
        foreach (var source in assets.GroupBy(asset => BundleNames.SourceOf(asset.Bundle)))
        {
            var output = new BundleFolder(Path.Combine(build.OutputFolder, "AssetBundles", "Android"), source.Key);
            Parallel.ForEach(source.GroupBy(asset => asset.Bundle), bundle =>
            {
                var content = bundle.Select(asset => (asset, Entries: (IReadOnlyList<AssetEntry>)[.. check.EntriesOf(asset, drawings, settings)])).ToList();
                output.Update(bundle.Key, InputsOf(content, check.Uses, drawings), path => new BundleWriter(check.Uses, drawings).Write(path, content));
            });
            output.Finish();
        }
    }

    /// <summary>Everything that decides what a bundle looks like.</summary>
    private static string InputsOf(
        IEnumerable<(SourceAsset Asset, IReadOnlyList<AssetEntry> Entries)> content, PictureUses uses, IReadOnlyDictionary<string, Drawing> drawings)
    {
        var inputs = new StringBuilder(Version);
        foreach (var (asset, entries) in content)
        {
            inputs.Append(asset.Name).Append(asset.IsPicture ? drawings[asset.AssetName].Hash : BundleHash.Of(File.ReadAllBytes(asset.FullPath)));
            foreach (var entry in entries)
            {
                inputs.Append(entry.name).AppendJoin(',', entry.drawing?.insets ?? []);
                inputs.AppendJoin(',', uses.PartsOf(entry.name).Order()).Append('/').AppendJoin(',', uses.CutsOf(entry.name).Order());
            }
        }

        return BundleHash.Of(Encoding.UTF8.GetBytes(inputs.ToString()));
    }
}
