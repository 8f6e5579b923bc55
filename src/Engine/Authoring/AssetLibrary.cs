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
public sealed class AssetLibrary : IDisposable
{
    private readonly List<AssetBundle> bundles = [];
    private readonly Dictionary<string, List<(AssetBundle Bundle, AssetEntry Entry)>> byKey = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, AuthoredFile?> files = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Colour> colours = [];
    private readonly Dictionary<string, (Element Look, AuthoredFile File)> looks = [];
    private readonly Dictionary<Type, Func<byte[], string, object>> loaders = [];
    private readonly TextFiles texts = new();
    private AssetBundle? textBundle;
    private bool looksAreRead;

    public AssetLibrary()
    {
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

    /// <summary>Where the packer has it written down which pictures are used.</summary>
    internal PictureUses? Uses { get; set; }

    internal IEnumerable<string> LookNames
    {
        get
        {
            ReadLooks();
            return looks.Keys;
        }
    }

    /// <summary>Adds one file from its text, as if it lay in a loaded bundle. A file of the same path is replaced.</summary>
    public void Add(string path, string xml)
    {
        if (textBundle is null)
        {
            textBundle = new AssetBundle(this, "texts", texts, new BundleIndex());
            bundles.Add(textBundle);
        }

        path = path.StartsWith(AssetPath.Root, StringComparison.Ordinal) ? path : AssetPath.Root + AssetPath.GameFolder + path;
        texts.Set(path, xml);
        foreach (var entry in AuthoredAssets.In(path, xml, this)) textBundle.Add(entry);
        textBundle.ForgetLoaded();
        Forget();
    }

    /// <summary>Opens a packed bundle from its file.</summary>
    /// <exception cref="InvalidDataException">It is damaged, or open already; the message says what to do.</exception>
    public AssetBundle Open(string file) => Open(File.OpenRead(file), Path.GetFileName(file));

    /// <inheritdoc cref="Open(string)"/>
    public AssetBundle Open(byte[] bytes, string name) => Open(new MemoryStream(bytes, writable: false), name);

    /// <summary>How assets of another type are made of their file's bytes and name.</summary>
    public void AddLoader<T>(Func<byte[], string, T> load) where T : class => loaders[typeof(T)] = load;

    /// <summary>A <see cref="Picture"/>, <see cref="ObjectTemplate"/>, record, sound… or null where there is none.</summary>
    public T? Find<T>(string name) where T : class =>
        Match(typeof(T), name, "") is [var (bundle, entry), ..] ? Load(typeof(T), entry, bundle) as T : null;

    /// <summary>Makes a view.</summary>
    public T Make<T>(string name, SceneObject parent) where T : class =>
        (Find<ObjectTemplate>(name) ?? throw new ArgumentException($"There is no view \"{name}\", or it has errors that the log tells.", nameof(name)))
        .Make<T>(parent);

    public void Dispose()
    {
        foreach (var bundle in bundles.ToArray()) bundle.Unload(destroyAssets: true);
    }

    internal AssetBundle Add(string name, IBundleFiles files, BundleIndex index)
    {
        var bundle = new AssetBundle(this, name, files, index);
        bundles.Add(bundle);
        Forget();
        return bundle;
    }

    /// <summary>Reads every view and record of every bundle, and makes none.</summary>
    internal IReadOnlyList<Problem> FindProblems()
    {
        var problems = new Problems();
        ReadLooks(problems);
        foreach (var (bundle, entry) in bundles.SelectMany(bundle => bundle.Entries.Select(entry => (bundle, entry))).ToList())
        {
            if (entry.kind is AssetKind.Template or AssetKind.Record && ReadFile(bundle, entry.file, problems) is { } file)
            {
                new FileReader(this, file, problems).Read(entry, isCheck: true);
            }
        }

        foreach (var (look, file) in looks.Values)
        {
            if (Classes.IsView(look.Name)) ReadView(look, file); // to see the pictures that it shows
        }

        return problems.All;
    }

    /// <summary>A look by itself. It may lack what its users add, so what is missing is no problem.</summary>
    internal ViewPlan ReadView(Element look, AuthoredFile file)
    {
        var ignored = new Problems();
        return new ViewReader(new ValueReader(this, file, ignored)).Read(new LikeResolver(this, file, ignored).Resolve(look));
    }

    internal void Remove(AssetBundle bundle)
    {
        bundles.Remove(bundle);
        Forget();
    }

    /// <summary>By whole name, in this bundle; an event's own asset comes in place of what it replaces.</summary>
    internal object? Load(Type type, string assetName, AssetBundle bundle)
    {
        if (bundle.Find(assetName) is not { } entry) return null;

        var replaced = AssetPath.IsOfGame(assetName)
            ? All(assetName).Find(one => AssetPath.IsOfEvent(one.Entry.name) && IsSame(one.Entry.name, assetName) && one.Entry.kind == entry.kind)
            : default;
        return replaced.Entry is null ? Load(type, entry, bundle) : Load(type, replaced.Entry, replaced.Bundle);
    }

    /// <summary>By whole name, in whatever bundle has it.</summary>
    internal object? Load(Type type, string assetName) =>
        bundles.Find(bundle => bundle.Contains(assetName)) is { } bundle ? Load(type, assetName, bundle) : null;

    internal Type TypeOf(AssetKind kind) => kind switch
    {
        AssetKind.Picture => typeof(Picture),
        AssetKind.Template => typeof(ObjectTemplate),
        AssetKind.Sound => typeof(SoundClip),
        AssetKind.Record => typeof(DataAsset),
        _ => typeof(byte[]),
    };

    internal bool IsAsset(Type type) =>
        type == typeof(Picture) || type == typeof(ObjectTemplate) || type.IsAssignableTo(typeof(DataAsset)) || loaders.ContainsKey(type);

    /// <exception cref="FormatException">There is no such asset, or several.</exception>
    internal string PathOf(Type type, string name, string askingFile) => FindOne(type, name, askingFile).Entry.name;

    /// <exception cref="FormatException">There is no such picture or part.</exception>
    internal Picture Picture(string art, string? part, string askingFile)
    {
        var (bundle, entry) = FindOne(typeof(Picture), art, askingFile);
        var found = bundle.GetPicture(entry, part);
        if (Uses is not null)
        {
            // The packer will draw several parts as one; until then each must be there.
            Uses.AddPart(entry.name, part ?? "");
            foreach (var single in part?.Split(' ') ?? []) found = bundle.GetPicture(entry, part = single) ?? throw NoPart();
        }

        return found ?? throw NoPart();

        FormatException NoPart() => new($"The picture \"{art}\" has no part \"{part}\".{Problems.Suggest(part ?? "", entry.drawing!.part.Select(one => one.name))}");
    }

    internal (AssetBundle Bundle, AssetEntry Entry) FindOne(Type type, string name, string askingFile)
    {
        var found = Match(type, name, askingFile);
        if (found.Count == 0)
        {
            var known = byKey.Values.SelectMany(all => all).Where(one => Fits(one.Entry, type)).Select(one => AssetPath.Key(one.Entry.name));
            throw new FormatException($"There is no {type.Name} whose path ends like this.{Problems.Suggest(name, known)}");
        }

        if (found.Exists(one => !IsSame(one.Entry.name, found[0].Entry.name)))
        {
            throw new FormatException($"Several fit: {string.Join(", ", found.Select(one => AssetPath.InFolder(one.Entry.name)))}. Write more of the path.");
        }

        return found[0];
    }

    /// <exception cref="FormatException">That is no colour.</exception>
    internal Colour Colour(string text)
    {
        ReadLooks();
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is 1 or 2 && (colours.TryGetValue(words[0], out var colour) || Engine.Colour.TryParse(words[0], out colour)))
        {
            if (words.Length == 1) return colour;
            if (words[1].EndsWith('%')) return colour.WithAlpha(colour.A * Converters.Numbers(words[1][..^1], 1)[0] / 100);
        }

        throw new FormatException($"Write a colour of the looks, \"#RRGGBB\", or either with an opacity like \"60%\".{Problems.Suggest(words.FirstOrDefault() ?? "", colours.Keys)}");
    }

    /// <exception cref="FormatException">There is no such sorting layer.</exception>
    internal int Layer(string name)
    {
        ReadLooks();
        var layers = Stage.Current.Get<SortingLayers>();
        var number = layers.Find(name);
        return number >= 0 ? number : throw new FormatException($"There is no sorting layer \"{name}\".{Problems.Suggest(name, layers.Names)}");
    }

    internal bool KnowsText(string id) => Texts is null || Texts(id) is not null;

    internal string Translate(string id) => Texts?.Invoke(id) ?? id;

    internal (Element Element, AuthoredFile File)? FindLook(string name)
    {
        ReadLooks();
        return looks.TryGetValue(name, out var look) ? look : null;
    }

    /// <summary>The root of another file; for a file of an event, first of all the one that it replaces.</summary>
    internal (Element Element, AuthoredFile File)? FindRoot(string name, AuthoredFile asking, bool isView)
    {
        var candidates = All(name).Where(one => one.Entry.kind is AssetKind.Template or AssetKind.Record && one.Entry.file != asking.Path);
        foreach (var (bundle, entry) in candidates.OrderBy(one => IsSame(one.Entry.file, asking.Path) ? 0 : 1))
        {
            if (ReadFile(bundle, entry.file, new Problems()) is not { } file) continue;

            var root = file.Root;
            return isView && !Classes.IsView(root.Name) && AuthoredAssets.ViewOf(root, this) is { } view
                ? (view, file)
                : (root, file);
        }

        return null;
    }

    private static bool IsSame(string path, string other) =>
        string.Equals(AssetPath.Inner(AssetPath.WithoutEnding(path)), AssetPath.Inner(AssetPath.WithoutEnding(other)), StringComparison.OrdinalIgnoreCase);

    private AssetBundle Open(Stream stream, string name)
    {
        var archive = new ArchiveFiles(stream, name);
        try
        {
            var index = ReadIndex(archive, name);
            archive.Expect(index.file);
            if (bundles.Find(open => index.asset.Count > 0 && index.asset.TrueForAll(entry => open.Contains(entry.name))) is { } twin)
            {
                throw new InvalidDataException($"The bundle {name} can't be opened while {twin} with the same assets is open. Unload that first.");
            }

            return Add(name, archive, index);
        }
        catch
        {
            archive.Dispose();
            throw;
        }
    }

    private BundleIndex ReadIndex(ArchiveFiles archive, string name)
    {
        var problems = new Problems();
        var xml = Encoding.UTF8.GetString(archive.Read(BundleIndex.FileName));
        var root = ElementReader.Read(xml, $"{name}/{BundleIndex.FileName}", problems);
        var index = root is null
            ? null
            : new ValueReader(this, new AuthoredFile(name, root), problems).ReadRecord(root, typeof(BundleIndex), null)?.Make(default);
        return problems.Count == 0 && index is BundleIndex read
            ? read
            : throw new InvalidDataException($"The index of the bundle {name} is damaged. Download or build it again. {problems.All.FirstOrDefault()}");
    }

    private object? Load(Type type, AssetEntry entry, AssetBundle bundle)
    {
        try
        {
            if (entry.kind is AssetKind.Picture) return type.IsAssignableFrom(typeof(Picture)) ? bundle.GetPicture(entry, null) : null;
            if (entry.kind is AssetKind.Template or AssetKind.Record) return bundle.GetOrLoad(entry.name, () => ReadAuthored(entry, bundle));

            var loader = loaders.GetValueOrDefault(type) ?? loaders[TypeOf(entry.kind)];
            return bundle.GetOrLoad($"{type.Name} {entry.name}", () => loader(bundle.Read(entry.file), AssetPath.Key(entry.name)));
        }
        catch (InvalidDataException exception)
        {
            Log.Error($"{entry.name} isn't loaded. {exception.Message}");
            return null;
        }
    }

    private object? ReadAuthored(AssetEntry entry, AssetBundle bundle)
    {
        var problems = new Problems();
        var file = ReadFile(bundle, entry.file, problems);
        var asset = file is null ? null : new FileReader(this, file, problems).Read(entry);
        if (problems.Count == 0) return asset;

        Log.Error($"{string.Join(Environment.NewLine, problems.All)} {AssetPath.Key(entry.name)} isn't made.");
        return null;
    }

    private AuthoredFile? ReadFile(AssetBundle bundle, string path, Problems problems)
    {
        if (files.TryGetValue(path, out var known)) return known;

        var root = ElementReader.Read(Encoding.UTF8.GetString(bundle.Read(path)), AssetPath.InFolder(path), problems);
        return files[path] = root is null ? null : new AuthoredFile(path, root);
    }

    private void ReadLooks()
    {
        if (looksAreRead) return;

        var problems = new Problems();
        ReadLooks(problems);
        if (problems.Count > 0) Log.Error(string.Join(Environment.NewLine, problems.All));
    }

    private void ReadLooks(Problems problems)
    {
        looksAreRead = true; // before reading: colours may be asked for on the way
        var sources = bundles.SelectMany(bundle => bundle.Entries.Where(entry => entry.kind is AssetKind.Looks or AssetKind.Layers).Select(entry => (bundle, entry)));
        foreach (var (bundle, entry) in sources.OrderBy(source => AssetPath.IsOfEvent(source.entry.name)).ToList())
        {
            if (ReadFile(bundle, entry.file, problems) is { } file) ReadLooks(file, problems);
        }
    }

    private void ReadLooks(AuthoredFile file, Problems problems)
    {
        if (!file.IsLooks)
        {
            Stage.CurrentOrNone?.Get<SortingLayers>().Set(file.Root.Children.Select(layer => layer["name"] ?? ""));
            return;
        }

        foreach (var look in file.Root.Children)
        {
            if (look["name"] is not { } name) problems.Add(look.Place, "A look needs a name.");
            else if (look.IsObject) looks[name] = (look, file);
            else if (Engine.Colour.TryParse(look["value"], out var colour)) colours[name] = colour;
            else problems.Add(look.Place, "A colour needs a value like #FFF8EC.");
        }
    }

    /// <summary>The assets that a name may mean, the best first.</summary>
    private List<(AssetBundle Bundle, AssetEntry Entry)> Match(Type type, string name, string askingFile)
    {
        var fitting = All(name).FindAll(one => Fits(one.Entry, type));
        if (fitting.Count < 2) return fitting;

        var own = bundles.Find(bundle => bundle.Entries.Any(entry => entry.file == askingFile));
        var ranked = fitting.Select(one => (one, Rank: fitting.Where(other => IsSame(other.Entry.name, one.Entry.name)).Min(other => Rank(other, own)))).ToList();
        var best = ranked.Min(one => one.Rank);
        return
        [
            .. ranked.Where(one => one.Rank == best).Select(one => one.one)
                .OrderBy(one => AssetPath.IsOfEvent(one.Entry.name) ? 0 : one.Bundle == own ? 1 : 2),
        ];
    }

    /// <summary>What stands in the same bundle is meant before the game's other assets, and those before any other.</summary>
    private static int Rank((AssetBundle Bundle, AssetEntry Entry) one, AssetBundle? own) =>
        one.Bundle == own ? 0 : AssetPath.IsOfGame(one.Entry.name) ? 1 : 2;

    private bool Fits(AssetEntry entry, Type type) =>
        entry.kind is AssetKind.Record ? type.IsAssignableTo(typeof(DataAsset)) || type == typeof(object)
        : type.IsAssignableFrom(TypeOf(entry.kind)) || (entry.kind is AssetKind.Other && loaders.ContainsKey(type));

    private List<(AssetBundle Bundle, AssetEntry Entry)> All(string name)
    {
        if (byKey.Count == 0)
        {
            foreach (var bundle in bundles)
            {
                foreach (var entry in bundle.Entries)
                {
                    var key = AssetPath.Key(entry.name);
                    if (!byKey.TryGetValue(key, out var all)) byKey[key] = all = [];
                    all.Add((bundle, entry));
                }
            }
        }

        return byKey.GetValueOrDefault(AssetPath.Key(name))?.FindAll(one => AssetPath.EndsLike(one.Entry.name, name)) ?? [];
    }

    /// <summary>What was read may mean something else with other bundles around.</summary>
    private void Forget()
    {
        foreach (var bundle in bundles) bundle.ForgetFailed();
        byKey.Clear();
        files.Clear();
        looks.Clear();
        colours.Clear();
        looksAreRead = false;
    }
}
