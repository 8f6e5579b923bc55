/*
 * Tells which assets an authored file yields without building any of them: the root's name decides
 * the kind, and a "records" root is split into its children. Other roots, and each of those
 * children, are looked up in the library's class table by Of, and Entry gives the asset its name
 * and ending.
 */
namespace Tessaro.Engine;

/// <summary>Which assets an authored file holds.</summary>
public static class AuthoredAssets
{
    /// <param name="path">The file's whole path, ending in ".xml".</param>
    public static IEnumerable<AssetEntry> In(string path, string xml, AssetLibrary library)
    {
        if (ElementReader.Read(xml, path, new Problems()) is not { } root)
        {
            return [Entry(path, AssetKind.Template, path)]; // read again, it tells what is wrong
        }
        if (root.Name is "looks")
            return [Entry(path, AssetKind.Looks, path)];
        if (root.Name is "layers")
            return [Entry(path, AssetKind.Layers, path)];
        if (root.Name is not "records")
            return Of(root, path, path, library);

        // A record "coin" in "ui/shop.xml" is named "ui/shop/coin.xml", which Entry turns into
        // "ui/shop/coin.asset"; its file stays "ui/shop.xml", where it must be read from.
        return root.Children.SelectMany(record =>
            Of(record, $"{AssetPath.WithoutEnding(path)}/{NameOf(record)}.xml", path, library)
        );
    }

    /// <summary>The record's name in a file with several.</summary>
    internal static string NameOf(Element record) => record["name"] ?? record.Name;

    private static IEnumerable<AssetEntry> Of(Element root, string name, string file, AssetLibrary library)
    {
        // An element with no known class also counts as a template, as an unreadable file does.
        if (library.Classes.Find(root.Name) is null || library.Classes.IsView(root.Name))
        {
            yield return Entry(name, AssetKind.Template, file);
            yield break;
        }

        // A record with a view inside yields two entries that differ only in kind and ending.
        yield return Entry(name, AssetKind.Record, file);
        if (ViewOf(root, library) is not null)
            yield return Entry(name, AssetKind.Template, file);
    }

    /// <summary>The view that a record contains.</summary>
    internal static Element? ViewOf(Element record, AssetLibrary library) =>
        record.Children.Find(child => child.IsObject && library.Classes.IsView(child.Name));

    private static AssetEntry Entry(string name, AssetKind kind, string file) =>
        new()
        {
            name =
                AssetPath.WithoutEnding(name)
                + kind switch
                {
                    AssetKind.Template => ".prefab",
                    AssetKind.Record => ".asset",
                    _ => ".xml",
                },
            kind = kind,
            file = file,
        };
}
