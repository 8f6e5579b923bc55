namespace Tessaro.Engine;

/// <summary>The bundles of one folder, in the bundle of the folder's own name.</summary>
[Authored]
public sealed class BundleManifest : DataAsset
{
    public const string AssetName = "BundleManifest.asset";

    [Authored("bundle")]
    private List<BundleHash> bundles = [];

    /// <summary>Takes the manifest out of its bundle, which isn't kept open. Null where there is none in it.</summary>
    /// <exception cref="InvalidDataException">These aren't the bytes of a bundle.</exception>
    public static BundleManifest? Read(AssetLibrary library, byte[] bytes, string name)
    {
        var bundle = library.Open(bytes, name);
        var manifest = bundle.Load<BundleManifest>(AssetName);
        bundle.Unload(destroyAssets: false);
        return manifest;
    }

    /// <summary>Lower-case names; they may contain "/".</summary>
    public IReadOnlyList<string> BundleNames => [.. bundles.Select(bundle => bundle.name)];

    /// <summary>32 hexadecimal digits, which change with the bundle's content. Null for a bundle that isn't listed.</summary>
    public string? GetHash(string bundleName) => bundles.Find(bundle => bundle.name == bundleName)?.hash;
}
