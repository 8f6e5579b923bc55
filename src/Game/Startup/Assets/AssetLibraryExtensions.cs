using Tessaro.Engine;

namespace Vantor;

public static class AssetLibraryExtensions
{
    /// <summary>An asset without which the game can't go on.</summary>
    /// <param name="name">Null where its file is named like its class.</param>
    /// <exception cref="InvalidDataException">No loaded bundle has it, or it is damaged.</exception>
    public static T Require<T>(this AssetLibrary library, string? name = null)
        where T : class
    {
        var asset = library.Find<T>(name ??= typeof(T).Name)
            ?? throw new InvalidDataException($"No loaded bundle has the {typeof(T).Name} \"{name}\", or it is damaged.");
        return AssetManager.Instance.ApplyABTests(asset, name + (asset is ObjectTemplate ? ".prefab" : ".asset"));
    }
}
