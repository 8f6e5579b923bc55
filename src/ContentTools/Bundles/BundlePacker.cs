using System.Collections.Concurrent;
using System.Text;
using System.Threading.Tasks;
using System.Xml.Linq;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Packs the assets into the bundles that the game loads. What hasn't changed since the last build stays as it is.</summary>
public sealed class BundlePacker(ContentBuild build, PicturePacker pictures)
{
    /// <summary>To be raised when the same content must give other bundles.</summary>
    internal const string Version = "11";

    private readonly BundleWriter writer = new(pictures);
    private readonly string output = Path.Combine(build.OutputFolder, BuildConfig.BUNDLE_FOLDER, BuildConfig.PLATFORM);

    /// <param name="sources">The assets of each bundle, by the folders that the bundles are delivered from.</param>
    /// <param name="checks">For each folder, what knows its assets.</param>
    public async Task Pack(
        IReadOnlyList<IGrouping<string, IGrouping<string, SourceAsset>>> sources,
        IReadOnlyDictionary<string, ViewCheck> checks
    )
    {
        var tests = new ABTestFiles(Path.Combine(output, "ABTests"));
        tests.Clear();
        await Task.WhenAll(
            sources.Select(source =>
                BundleNames.IsABTest(source.Key)
                    ? PackTest(source.Single(), checks[source.Key], tests)
                    : PackFolder(source, checks[source.Key])
            )
        );
    }

    private async Task PackTest(IGrouping<string, SourceAsset> bundle, ViewCheck check, ABTestFiles tests) =>
        await tests.Add(Path.GetFileName(bundle.Key), path => Write(path, bundle.Key, ContentOf(bundle, check)));

    private async Task PackFolder(IGrouping<string, IGrouping<string, SourceAsset>> bundles, ViewCheck check)
    {
        var folder = new BundleFolder(Path.Combine(output, bundles.Key), Path.Combine(build.Cache, bundles.Key));
        await Parallel.ForEachAsync(bundles, async (bundle, _) =>
        {
            var content = ContentOf(bundle, check);
            await folder.Update(bundle.Key, Version + writer.InputsOf(content), path => Write(path, bundle.Key, content));
        });
        folder.Finish();
    }

    private Task Write(string path, string bundle, IReadOnlyList<BundleContent> content) =>
        writer.Write(path, content, Path.Combine(build.Cache, "pictures", bundle + ".json"));

    private static List<BundleContent> ContentOf(IEnumerable<SourceAsset> assets, ViewCheck check) =>
        [.. assets.Select(asset => new BundleContent(asset, [.. check.EntriesOf(asset)]))];
}

/// <summary>The bundles of the A/B tests, each with the manifest by which a game knows whether it has the current one.</summary>
public sealed class ABTestFiles(string folder)
{
    /// <summary>Removes the files of the last build, so that a test that was deleted is no longer delivered.</summary>
    public void Clear()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    /// <param name="write">Writes the bundle to a path.</param>
    public async Task Add(string name, Func<string, Task> write)
    {
        var path = Path.Combine(folder, name);
        await write(path);

        // The first hash is the file's, the second that of its format.
        string[] hashes = [BundleHash.Of(File.ReadAllBytes(path)), BundleHash.Of(Encoding.UTF8.GetBytes(BundlePacker.Version))];
        File.WriteAllLines(
            path + ABTestManager.MANIFEST_EXTENSION,
            hashes.Select(hash => ABTestManager.MANIFEST_HASH_PREFIX + hash)
        );
    }
}

/// <summary>
/// The bundles that are delivered from one folder, with the manifest that lists them and has the folder's name.
/// </summary>
/// <param name="cache">Where stands what each bundle was made from, by which an unchanged one is known.</param>
public sealed class BundleFolder(string folder, string cache)
{
    private readonly ConcurrentDictionary<string, string> kept = new();

    private string Manifest => Path.GetFileName(folder);

    /// <param name="inputs">Another text for each other content.</param>
    /// <param name="write">Writes the bundle to a path.</param>
    public async Task Update(string bundle, string inputs, Func<string, Task> write)
    {
        var path = Path.Combine(folder, bundle);
        var inputsPath = Path.Combine(cache, bundle);
        if (!File.Exists(path) || !File.Exists(inputsPath) || File.ReadAllText(inputsPath) != inputs)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(inputsPath)!);
            File.Delete(inputsPath); // a build that is broken off leaves no half bundle behind that looks finished
            await write(path);
            File.WriteAllText(inputsPath, inputs);
        }

        kept[bundle] = BundleHash.Of(File.ReadAllBytes(path));
    }

    /// <summary>Writes the manifest and removes bundles that are no longer made.</summary>
    public void Finish()
    {
        var manifest = new XElement(
            nameof(BundleManifest),
            kept.OrderBy(one => one.Key, StringComparer.Ordinal)
                .Select(one => new XElement("bundle", new XAttribute("name", one.Key), new XAttribute("hash", one.Value)))
        );
        BundleWriter.WriteSingle(Path.Combine(folder, Manifest), BundleManifest.AssetName, manifest.ToString());

        foreach (var path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(folder, path).Replace('\\', '/');
            if (name != Manifest && !kept.ContainsKey(name))
                File.Delete(path);
        }
    }
}
