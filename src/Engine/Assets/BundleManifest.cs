namespace Tessaro.Engine;

/// <summary>The bundles of one folder, in the bundle of the folder's own name.</summary>
[Authored]
public sealed class BundleManifest : DataAsset
{
    public const string AssetName = "BundleManifest.asset";

    [Authored("bundle")] private List<BundleHash> bundles = [];

    /// <summary>Lower-case names; they may contain "/".</summary>
    public IReadOnlyList<string> BundleNames => [.. bundles.Select(bundle => bundle.name)];

    /// <summary>128 bits in 32 hexadecimal digits, another one for each other content. Null for a bundle that isn't listed.</summary>
    public string? GetHash(string bundleName) => bundles.Find(bundle => bundle.name == bundleName)?.hash;
}
