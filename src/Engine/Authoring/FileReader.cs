namespace Tessaro.Engine;

/// <summary>Makes an asset of an authored file.</summary>
internal sealed class FileReader(AssetLibrary library, AuthoredFile file, Problems problems)
{
    private const string ViewField = "viewRef";

    /// <summary>A template or a record; what is wrong goes to the problems.</summary>
    /// <param name="isCheck">Only looks for problems: a record isn't made.</param>
    public object? Read(AssetEntry entry, bool isCheck = false)
    {
        var root = FindRoot(entry);
        if (root is null)
            return null;

        if (root.Name is not "Object" && library.Classes.Find(root.Name) is null)
        {
            var suggestion = Problems.Suggest(root.Name, library.Classes.Names);
            problems.Add(
                root.Place,
                $"There is no component or record class \"{root.Name}\".{suggestion} A record class must be marked [Authored]."
            );
            return null;
        }

        CheckNames(root);

        var resolved = new LikeResolver(library, file, problems).Resolve(root);
        if (entry.kind is AssetKind.Record)
            return ReadRecord(resolved, entry, isCheck);

        var view = library.Classes.IsView(resolved.Name) ? resolved : AuthoredAssets.ViewOf(resolved, library) ?? resolved;
        return new ObjectTemplate(entry.name, new AdaptableView(view, new ValueReader(library, file.Path, problems)));
    }

    private Element? FindRoot(AssetEntry entry) =>
        file.Root.Name is "records"
            ? file.Root.Children.Find(record => AuthoredAssets.NameOf(record) == AssetPath.Key(entry.name))
            : file.Root;

    /// <summary>An object must not have the name of a look, or <c>like="green"</c> could mean either.</summary>
    private void CheckNames(Element element)
    {
        if (element.IsObject && element.Get("name") is { } name && library.Looks.Find(name.Value, file.Path) is { } look)
        {
            problems.Add(name.Place, $"\"{name.Value}\" is a look in {AssetPath.InFolder(look.File.Path)}. Choose another name.");
        }

        foreach (var child in element.Children)
            CheckNames(child);
    }

    private object? ReadRecord(Element root, AssetEntry entry, bool isCheck)
    {
        if (library.Classes.Find(root.Name) is not { } type)
        {
            problems.Add(root.Place, $"There is no record class \"{root.Name}\".", root.Name, library.Classes.Names);
            return null;
        }

        var values = new ValueReader(library, file.Path, problems);
        var wrap = library.Classes.FindWrapper(type);
        var record = values.ReadRecord(
            root,
            type,
            null,
            (view, owner) => BindView(view, owner, entry, values),
            isPlain: wrap is not null
        );
        if (problems.AreSerious || record is null || isCheck)
            return null;

        var made = record.Make(default);
        if (wrap is not null && root["id"] is null)
            record.Class.Find("id")?.Set(made, AssetPath.Key(entry.name));
        if ((wrap?.Invoke(made) ?? made) is not DataAsset asset)
            return made;

        asset.name = AssetPath.Key(entry.name);
        asset.IsInline = false;
        asset.OnLoaded();
        return asset;
    }

    /// <summary>The view inside a record is an asset of its own, which the record refers to.</summary>
    private static void BindView(Element view, ComponentNode owner, AssetEntry entry, ValueReader values)
    {
        var path = AssetPath.WithoutEnding(entry.name) + ".prefab";
        values.Fill(owner, new ElementAttribute(view["field"] ?? ViewField, path, view.Place), null);
    }
}
