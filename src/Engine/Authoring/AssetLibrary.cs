using System.Text;

namespace Tessaro.Engine;

/// <summary>
/// Everything authored that is loaded: <c>stage.Get&lt;AssetLibrary&gt;()</c>. A name is the end of an asset's path:
/// "ui-panel", "Cards/Card".
/// </summary>
/// <remarks>
/// A test needs no files: <c>library.Add("Hello.xml", "&lt;Label plain='Hello'/&gt;")</c>, then
/// <c>library.Make&lt;Label&gt;("Hello", stage.Root)</c>.
/// </remarks>
public sealed partial class AssetLibrary : IDisposable
{
    private readonly List<AssetBundle> bundles = [];

    private readonly Dictionary<Type, Func<byte[], string, object>> loaders = [];
    private readonly TextFiles texts = new();
    private readonly AssetNames names;
    private AssetBundle? textBundle;

    public AssetLibrary()
    {
        names = new AssetNames(bundles, Fits);
        Looks = new Looks(ReadLookFiles);
        AddLoader((bytes, name) => new SoundClip(name, bytes));
        AddLoader((bytes, _) => bytes);
        Converters.Add((text, place) => place.Controller(text));
    }

    /// <summary>The classes that files may name. The game adds its own.</summary>
    public AuthoredClasses Classes { get; } = new();

    /// <summary>How words become values. The game adds its own types.</summary>
    public Converters Converters { get; } = new();

    /// <summary>Finds the text of a text id in the player's language, or null. Without it, ids stand for themselves.</summary>
    public Func<string, string?>? Texts { get; set; }

    /// <summary>Whether an event is played: <c>when event="true"</c> asks this.</summary>
    public bool IsEvent { get; set; }

    public IReadOnlyList<AssetBundle> Bundles => bundles;

    /// <summary>How many bundles have been unloaded. As long as this number doesn't change, no asset has been removed.</summary>
    public int UnloadCount { get; private set; }

    internal Looks Looks { get; }

    /// <summary>Where the packer records which pictures are used.</summary>
    internal PictureUses? Uses { get; set; }

    /// <summary>Adds one file from its text, as if it lay in a loaded bundle. A file of the same path is replaced.</summary>
    public void Add(string path, string xml)
    {
        textBundle ??= Add("texts", texts, new BundleIndex());
        path = path.StartsWith(AssetPath.Root, StringComparison.Ordinal) ? path : AssetPath.Root + AssetPath.GameFolder + path;
        texts.Set(path, xml);
        foreach (var entry in AuthoredAssets.In(path, xml, this))
            textBundle.Add(entry);
        textBundle.ForgetLoaded();
        Forget();
    }

    /// <summary>Opens a packed bundle from its file.</summary>
    /// <exception cref="InvalidDataException">It is damaged, or open already; the message says what to do.</exception>
    public AssetBundle Open(string file) => Open(File.OpenRead(file), Path.GetFileName(file));

    /// <inheritdoc cref="Open(string)"/>
    public AssetBundle Open(byte[] bytes, string name) => Open(new MemoryStream(bytes, writable: false), name);

    /// <summary>Reads from the stream as long as the bundle is open, then closes it.</summary>
    /// <inheritdoc cref="Open(string)"/>
    public AssetBundle Open(Stream stream, string name)
    {
        var archive = new ArchiveFiles(stream, name);
        try
        {
            var index = ReadIndex(archive, name);
            archive.Expect(index.file);
            if (bundles.Find(open => HasSameAssets(open, index)) is { } twin)
            {
                throw new InvalidDataException(
                    $"The bundle {name} can't be opened while {twin} with the same assets is open. Unload that first."
                );
            }

            return Add(name, archive, index);
        }
        catch
        {
            archive.Dispose();
            throw;
        }
    }

    /// <summary>How assets of another type are made of their file's bytes and name.</summary>
    public void AddLoader<T>(Func<byte[], string, T> load)
        where T : class => loaders[typeof(T)] = load;

    /// <summary>A <see cref="Picture"/>, <see cref="ObjectTemplate"/>, record, sound… or null where there is none.</summary>
    public T? Find<T>(string name)
        where T : class => names.Find(typeof(T), name, "") is [var found, ..] ? Load(typeof(T), found) as T : null;

    /// <summary>Whether the asset came from a bundle that is still open.</summary>
    public bool Holds(object asset) => bundles.Exists(bundle => bundle.Holds(asset));

    /// <summary>Makes a view.</summary>
    public T Make<T>(string name, SceneObject parent)
        where T : class
    {
        var template = Find<ObjectTemplate>(name);
        return template is not null
            ? template.Make<T>(parent)
            : throw new ArgumentException($"There is no view \"{name}\", or it has errors that the log tells.", nameof(name));
    }

    public void Dispose()
    {
        foreach (var bundle in bundles.ToArray())
            bundle.Unload(destroyAssets: true);
    }

    internal AssetBundle Add(string name, IBundleFiles files, BundleIndex index)
    {
        var bundle = new AssetBundle(this, name, files, index);
        bundles.Add(bundle);
        Forget();
        return bundle;
    }

    internal void Remove(AssetBundle bundle)
    {
        bundles.Remove(bundle);
        UnloadCount++;
        if (bundle == textBundle)
            textBundle = null;
        Forget();
    }

    /// <summary>By whole name, in this bundle; an event's own asset comes in place of what it replaces.</summary>
    internal object? Load(Type type, string assetName, AssetBundle bundle)
    {
        if (bundle.Find(assetName) is not { } entry)
            return null;

        var inEvent = !AssetPath.IsOfGame(assetName)
            ? default
            : names
                .All(assetName)
                .Find(one =>
                    AssetPath.IsOfEvent(one.Name) && AssetPath.IsSame(one.Name, assetName) && one.Entry.kind == entry.kind
                );
        return Load(type, inEvent.Entry is null ? new FoundAsset(bundle, entry) : inEvent);
    }

    /// <summary>By whole name, in whatever bundle has it.</summary>
    internal object? Load(Type type, string assetName) =>
        bundles.Find(bundle => bundle.Contains(assetName)) is { } bundle ? Load(type, assetName, bundle) : null;

    internal static Type TypeOf(AssetKind kind) =>
        kind switch
        {
            AssetKind.Picture => typeof(Picture),
            AssetKind.Template => typeof(ObjectTemplate),
            AssetKind.Sound => typeof(SoundClip),
            AssetKind.Record => typeof(DataAsset),
            _ => typeof(byte[]),
        };

    internal bool IsAsset(Type type) =>
        type == typeof(Picture)
        || type == typeof(ObjectTemplate)
        || type.IsAssignableTo(typeof(DataAsset))
        || loaders.ContainsKey(type);

    /// <inheritdoc cref="AssetNames.FindOne"/>
    internal FoundAsset FindOne(Type type, string name, string askingFile) => names.FindOne(type, name, askingFile);

    /// <inheritdoc cref="AssetNames.FindLoadedWith"/>
    internal FoundAsset FindLoadedWith(Type type, string name, string askingFile) => names.FindLoadedWith(type, name, askingFile);

    /// <param name="part">The name of a group in the drawing, or several; null is the whole picture.</param>
    /// <exception cref="FormatException">There is no such picture or part.</exception>
    internal Picture Picture(string art, string? part, string askingFile)
    {
        var (bundle, entry) = FindLoadedWith(typeof(Picture), art, askingFile);
        if (Uses is null)
            return Find(part);

        // Several parts become one picture when they are packed. Until then, each must be there.
        Uses.AddPart(entry.name, part ?? "");
        return part is null ? Find(null) : part.Split(' ').Select(Find).Last();

        Picture Find(string? name) =>
            bundle.GetPicture(entry, name)
            ?? throw Problems.Unknown(
                $"The picture \"{art}\" has no part \"{name}\".",
                name ?? "",
                entry.drawing!.part.Select(one => one.name)
            );
    }

    internal bool KnowsText(string id) => Texts is null || Texts(id) is not null;

    internal string Translate(string id) => Texts?.Invoke(id) ?? id;

    private static bool HasSameAssets(AssetBundle open, BundleIndex index) =>
        index.asset.Count > 0
        && index.asset.Count == open.AssetNames.Count
        && index.asset.TrueForAll(entry => open.Contains(entry.name));

    private BundleIndex ReadIndex(ArchiveFiles archive, string name)
    {
        var problems = new Problems();
        var root = ElementReader.Read(
            Encoding.UTF8.GetString(archive.Read(BundleIndex.FileName)),
            $"{name}/{BundleIndex.FileName}",
            problems
        );
        var index = root is null
            ? null
            : new ValueReader(this, name, problems).ReadRecord(root, typeof(BundleIndex), null)?.Make(default);
        if (!problems.AreSerious && index is BundleIndex read)
            return read;

        throw new InvalidDataException($"The index of the bundle {name} is damaged. Download or build it again. {problems}");
    }

    private object? Load(Type type, FoundAsset asset)
    {
        var (bundle, entry) = asset;
        try
        {
            if (entry.kind is AssetKind.Picture)
            {
                return type.IsAssignableFrom(typeof(Picture)) ? bundle.GetPicture(entry, null) : null;
            }
            if (entry.kind is AssetKind.Template or AssetKind.Record)
            {
                return bundle.GetOrLoad(entry.name, () => ReadAuthored(entry, bundle));
            }

            if (!Fits(entry, type))
                return null;

            var loader = loaders.GetValueOrDefault(type) ?? loaders[TypeOf(entry.kind)];
            return bundle.GetOrLoad($"{type.Name} {entry.name}", () => LoadFile(asset, loader));
        }
        catch (InvalidDataException exception)
        {
            Log.Error($"{entry.name} isn't loaded. {exception.Message}");
            return null;
        }
    }

    /// <summary>A missing sound must not stop the game.</summary>
    private static object LoadFile(FoundAsset asset, Func<byte[], string, object> loader)
    {
        var name = AssetPath.Key(asset.Name);
        try
        {
            return loader(asset.Bundle.Read(asset.Entry.file), name);
        }
        catch (InvalidDataException exception) when (asset.Entry.kind is AssetKind.Sound)
        {
            Log.Error($"The sound {name} stays silent. {exception.Message}");
            return SoundClip.Silent(name);
        }
    }

    private bool Fits(AssetEntry entry, Type type) =>
        entry.kind is AssetKind.Record
            ? type.IsAssignableTo(typeof(DataAsset)) || type == typeof(object)
            : type.IsAssignableFrom(TypeOf(entry.kind)) || (entry.kind is AssetKind.Other && loaders.ContainsKey(type));

    /// <summary>With other bundles loaded, the same names may mean other assets.</summary>
    private void Forget()
    {
        foreach (var bundle in bundles)
            bundle.ForgetFailed();
        names.Clear();
        files.Clear();
        Looks.Clear();
    }
}
