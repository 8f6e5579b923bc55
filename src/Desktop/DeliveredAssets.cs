using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>The views, pictures and sounds that were built with the program.</summary>
public static class DeliveredAssets
{
    public static AssetLibrary Open(Stage stage)
    {
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        var folder = Path.Combine(stage.Get<DataFolders>().Package, "content", "AssetBundles", "Android", "Remote", "global");
        foreach (var bundle in Directory.GetFiles(folder)) library.Open(bundle);
        return library;
    }
}
