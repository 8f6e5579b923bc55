using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Packs the assets into the bundles that the game loads. What hasn't changed since the last build stays as it is.</summary>
public sealed class BundlePacker(ContentBuild build, PicturePacker pictures)
{
    /// <summary>To be raised when the same content must give other bundles.</summary>
    internal const string Version = "9";

    private readonly BundleWriter writer = new(pictures);
    private readonly string output = Path.Combine(build.OutputFolder, "AssetBundles", "Android");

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
