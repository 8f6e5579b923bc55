using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Which bundles the game has and where each comes from. The program adds it to the <see cref="Resources"/> at the start.
/// </summary>
public sealed class AssetManagerData(AssetSourceChecklist checklist)
{
    public AssetSourceChecklist checklist { get; } = checklist;

    public IReadOnlyCollection<AssetBundleGeneratorBase> generators => checklist.dictionary.Keys;

    public IReadOnlyCollection<AssetSourceBase> sources => [.. checklist.dictionary.Values.Distinct()];

    /// <summary>The data that a build's configuration names, or null.</summary>
    public static AssetManagerData? Of(BuildConfig? config) =>
        config is null ? null : Stage.Current.Get<Resources>().Load<AssetManagerData>(config.AssetManagerDataPath);

    /// <summary>What the generators make whose bundles this source delivers.</summary>
    public IEnumerable<string> GetBundlesOf(AssetSourceBase source) =>
        generators.Where(generator => IsGeneratorActiveInSource(source, generator)).SelectMany(generator => generator.bundleList);

    public bool IsGeneratorActiveInSource(AssetSourceBase source, AssetBundleGeneratorBase generator)
    {
        if (checklist.dictionary.TryGetValue(generator, out var active))
            return active == source;

        Debug.LogError($"{nameof(AssetManagerData)} doesn't know a generator that was asked for with the source {source}.");
        return false;
    }
}
