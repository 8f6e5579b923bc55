using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The loaded bundle of one A/B test. It has a library of its own, or the game would find two assets of each name; so it
/// must bring along all pictures and looks that its views use.
/// </summary>
internal sealed class ABTestBundle : IDisposable
{
    private readonly AssetLibrary library = new();
    private readonly Dictionary<string, string> assetsByFileName = new(StringComparer.OrdinalIgnoreCase);
    private readonly AssetBundle bundle;

    /// <exception cref="InvalidDataException">The bytes are no bundle.</exception>
    public ABTestBundle(byte[] bytes, string name)
    {
        GameAssets.Register(library);
        bundle = library.Open(bytes, name);
        foreach (var asset in bundle.AssetNames)
            assetsByFileName.TryAdd(Path.GetFileName(asset), asset);
    }

    public string Name => bundle.Name;

    /// <summary>Only the asset's file name counts, in whatever case.</summary>
    public bool Has(string asset) => assetsByFileName.ContainsKey(Path.GetFileName(asset));

    public T? Load<T>(string asset)
        where T : class
    {
        library.Texts = Stage.Current.Get<AssetLibrary>().Texts;
        return assetsByFileName.TryGetValue(Path.GetFileName(asset), out var name) ? bundle.Load<T>(name) : null;
    }

    public void LoadAll()
    {
        foreach (var asset in assetsByFileName.Keys)
            Load<object>(asset);
    }

    public void Dispose() => library.Dispose();
}
