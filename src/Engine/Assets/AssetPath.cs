namespace Tessaro.Engine;

/// <summary>
/// Assets are named by their place in the content folder. What lies in the folder of a running event replaces what has
/// the same path among the game's own.
/// </summary>
internal static class AssetPath
{
    public const string Root = "Assets/AssetBundles/";
    public const string GameFolder = "_Global/";
    public const string EventFolder = "/event/";

    public static bool IsOfEvent(string path) => path.Contains(EventFolder, StringComparison.OrdinalIgnoreCase);

    public static bool IsOfGame(string path) => path.StartsWith(Root + GameFolder, StringComparison.OrdinalIgnoreCase);

    /// <summary>The path inside the game's folder or an event's; the same for an asset and what replaces it.</summary>
    public static string Inner(string path)
    {
        if (IsOfGame(path))
            return path[(Root.Length + GameFolder.Length)..];

        var inEvent = path.IndexOf(EventFolder, StringComparison.OrdinalIgnoreCase);
        if (inEvent >= 0)
            return path[(inEvent + EventFolder.Length)..];

        return path.StartsWith(Root, StringComparison.OrdinalIgnoreCase) ? path[Root.Length..] : path;
    }

    /// <summary>As people know it from the content folder, for messages.</summary>
    public static string InFolder(string path) =>
        path.StartsWith(Root, StringComparison.OrdinalIgnoreCase) ? path[Root.Length..] : path;

    /// <summary>"Prefabs/Cards/Card" for "Prefabs/Cards/Card.prefab"; a name may have dots of its own.</summary>
    public static string WithoutEnding(string path) =>
        Path.GetExtension(path) is ".xml" or ".prefab" or ".asset" or ".png" or ".svg" or ".ogg" or ".wav"
            ? path[..path.LastIndexOf('.')]
            : path;

    /// <summary>The last word of a path without its ending, by which assets are found.</summary>
    public static string Key(string path)
    {
        var name = WithoutEnding(path);
        return name[(name.LastIndexOf('/') + 1)..];
    }

    /// <summary>Whether one replaces the other, or is another kind of asset from the same file.</summary>
    public static bool IsSame(string path, string other) =>
        string.Equals(Inner(WithoutEnding(path)), Inner(WithoutEnding(other)), StringComparison.OrdinalIgnoreCase);

    public static bool EndsLike(string path, string name)
    {
        path = WithoutEnding(path);
        name = WithoutEnding(name);
        return path.EndsWith(name, StringComparison.OrdinalIgnoreCase)
            && (path.Length == name.Length || path[^(name.Length + 1)] == '/');
    }
}
