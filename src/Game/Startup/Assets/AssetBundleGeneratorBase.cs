namespace Vantor;

/// <summary>Some bundles that are made together. The game only needs their names.</summary>
public abstract class AssetBundleGeneratorBase
{
    public abstract IReadOnlyList<string> bundleList { get; }
}
