using System.Text;

namespace Tessaro.Engine;

/// <summary>Reading the files of the view language: views, records and looks.</summary>
public sealed partial class AssetLibrary
{
    /// <summary>
    /// Null for a damaged one. While a screen opens, several views may be like parts of the same file. After that nothing needs
    /// the file, so it may leave the memory, and is read again if another view asks for it.
    /// </summary>
    private readonly Dictionary<string, WeakReference<AuthoredFile>?> files = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The root of another file; for a file of an event, first of all the one that it replaces.</summary>
    internal (Element Element, AuthoredFile File)? FindRoot(string name, AuthoredFile asking, bool isView)
    {
        var others = names
            .All(name)
            .Where(one => one.Entry.kind is AssetKind.Template or AssetKind.Record && one.Entry.file != asking.Path);
        foreach (var (bundle, entry) in others.OrderBy(one => AssetPath.IsSame(one.Entry.file, asking.Path) ? 0 : 1))
        {
            if (ReadFile(bundle, entry.file, new Problems()) is not { } file)
                continue;

            var inside = isView && !Classes.IsView(file.Root.Name) ? AuthoredAssets.ViewOf(file.Root, this) : null;
            return (inside ?? file.Root, file);
        }

        return null;
    }

    /// <summary>Reads every view and record of every bundle, and makes none.</summary>
    internal IReadOnlyList<Problem> FindProblems()
    {
        var problems = new Problems();
        Looks.Read(problems);
        foreach (var (bundle, entry) in bundles.SelectMany(bundle => bundle.Entries.Select(entry => (bundle, entry))).ToList())
        {
            if (entry.kind is AssetKind.Template or AssetKind.Record && ReadFile(bundle, entry.file, problems) is { } file)
            {
                new FileReader(this, file, problems).Read(entry, isCheck: true);
            }
        }

        foreach (var (look, file) in Looks.All)
        {
            if (Classes.IsView(look.Name))
                ReadLook(look, file); // to see the pictures that it shows
        }

        return problems.All;
    }

    /// <summary>A look by itself. It may lack what its users add, so what is missing is no problem.</summary>
    internal ViewPlan ReadLook(Element look, AuthoredFile file)
    {
        var ignored = new Problems();
        return new ViewReader(new ValueReader(this, file.Path, ignored)).Read(
            new LikeResolver(this, file, ignored).Resolve(look)
        );
    }

    private object? ReadAuthored(AssetEntry entry, AssetBundle bundle)
    {
        var problems = new Problems();
        var file = ReadFile(bundle, entry.file, problems);
        var asset = file is null ? null : new FileReader(this, file, problems).Read(entry);
        if (problems.AreSerious)
        {
            Log.Error($"{problems} {AssetPath.Key(entry.name)} isn't made.");
            return null;
        }

        if (problems.Count > 0)
            Log.Warning($"{problems} {AssetPath.Key(entry.name)} is made without.");
        return asset;
    }

    private AuthoredFile? ReadFile(AssetBundle bundle, string path, Problems problems)
    {
        if (files.TryGetValue(path, out var known) && known is null)
            return null;
        if (known is not null && known.TryGetTarget(out var file))
            return file;

        var root = ElementReader.Read(Encoding.UTF8.GetString(bundle.Read(path)), AssetPath.InFolder(path), problems);
        file = root is null ? null : new AuthoredFile(path, root);
        files[path] = file is null ? null : new WeakReference<AuthoredFile>(file);
        return file;
    }

    /// <summary>Those of an event come last, since they replace the game's.</summary>
    private IEnumerable<AuthoredFile> ReadLookFiles(Problems problems) =>
        bundles
            .SelectMany(bundle => bundle.Entries.Select(entry => (bundle, entry)))
            .Where(one => one.entry.kind is AssetKind.Looks or AssetKind.Layers)
            .OrderBy(one => AssetPath.IsOfEvent(one.entry.name))
            .ToList()
            .Select(one => ReadFile(one.bundle, one.entry.file, problems))
            .OfType<AuthoredFile>();
}
