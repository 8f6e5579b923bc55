/*
 * Turns a plain dictionary of generators and sources into a checklist and back by implicit
 * conversion; each operator hands over the dictionary itself and makes no copy here.
 */
using Tessaro.Core;

namespace Vantor;

/// <summary>The source that delivers the bundles of each generator.</summary>
public sealed class AssetSourceChecklist : ArraySerializedDictionary<AssetBundleGeneratorBase, AssetSourceBase>
{
    public static implicit operator Dictionary<AssetBundleGeneratorBase, AssetSourceBase>(AssetSourceChecklist checklist) =>
        checklist.dictionary;

    public static implicit operator AssetSourceChecklist(Dictionary<AssetBundleGeneratorBase, AssetSourceBase> dictionary) =>
        new() { dictionary = dictionary };
}
