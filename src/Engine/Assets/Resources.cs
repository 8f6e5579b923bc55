namespace Tessaro.Engine;

/// <summary>
/// What comes with the program itself and is there from the first frame on: <c>stage.Get&lt;Resources&gt;()</c>.
/// </summary>
public sealed class Resources
{
    private readonly Dictionary<string, object> given = [];

    /// <summary>A bundle whose assets are found here by their whole names.</summary>
    public AssetBundle? Bundle { get; set; }

    /// <summary>Replaces what had this path before.</summary>
    public void Add(string path, object asset) => given[path] = asset;

    /// <summary>Null where there is none of this type.</summary>
    public T? Load<T>(string path)
        where T : class => given.GetValueOrDefault(path) as T ?? Bundle?.Load<T>(path);

    public IReadOnlyList<T> LoadAll<T>()
        where T : class => [.. given.Values.OfType<T>(), .. Bundle?.LoadAll<T>() ?? []];
}
