using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A loaded bundle: <see cref="AssetLibrary.Open(string)"/> makes it. Its assets are read when first asked for.</summary>
public sealed class AssetBundle
{
    private readonly AssetLibrary library;
    private readonly IBundleFiles files;
    private readonly Dictionary<string, AssetEntry> entries = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, object?> loaded = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> loading = [];
    private readonly List<TextureEntry> textureEntries;
    private readonly Texture?[] textures;
    private readonly HashSet<int> damaged = [];

    internal AssetBundle(AssetLibrary library, string name, IBundleFiles files, BundleIndex index)
    {
        this.library = library;
        this.files = files;
        Name = name;
        textureEntries = index.texture;
        textures = new Texture?[textureEntries.Count];
        foreach (var entry in index.asset)
            entries[entry.name] = entry;
    }

    public string Name { get; set; }

    public IReadOnlyCollection<string> AssetNames => entries.Keys;

    internal IEnumerable<AssetEntry> Entries => entries.Values;

    internal bool IsOpen { get; private set; } = true;

    /// <summary>The whole names of the assets of these kinds.</summary>
    public IEnumerable<string> NamesOf(params AssetKind[] kinds) =>
        entries.Values.Where(entry => kinds.Contains(entry.kind)).Select(entry => entry.name);

    public bool Contains(string assetName) => entries.ContainsKey(assetName);

    /// <summary>The asset of this whole name, or null where there is none of this type.</summary>
    public T? Load<T>(string assetName)
        where T : class => library.Load(typeof(T), assetName, this) as T;

    /// <summary>The asset of this whole name, whatever it is.</summary>
    public object? Load(string assetName) => library.Load(typeof(object), assetName, this);

    public IReadOnlyList<T> LoadAll<T>()
        where T : class =>
        [
            .. entries
                .Values.Where(entry =>
                    AssetLibrary.TypeOf(entry.kind).IsAssignableTo(typeof(T)) || entry.kind is AssetKind.Record
                )
                .Select(entry => Load<T>(entry.name))
                .OfType<T>(),
        ];

    /// <summary>The asset and, of a picture, the parts that views show by themselves.</summary>
    public IReadOnlyList<T> LoadWithParts<T>(string assetName)
        where T : class
    {
        var parts = Find(assetName)?.drawing?.part.Where(part => part.name.Length > 0) ?? [];
        return [.. parts.Select(part => GetPicture(Find(assetName)!, part.name)).Prepend(Load(assetName)).OfType<T>()];
    }

    /// <param name="destroyAssets">
    /// Whether pictures and all else that came from the bundle end with it. Otherwise they stay usable for those who
    /// hold them.
    /// </param>
    public void Unload(bool destroyAssets)
    {
        if (!IsOpen)
            return;

        IsOpen = false;
        library.Remove(this);
        var used = textures.OfType<Texture>().ToList();
        if (!destroyAssets && used.Count > 0)
            return; // they still read their pixels from the bundle's file, which closes when nobody holds them any longer

        used.ForEach(texture => texture.Dispose());
        files.Dispose();
    }

    public override string ToString() => Name;

    internal bool HasFile(string file) => file.Length > 0 && entries.Values.Any(entry => entry.file == file);

    internal AssetEntry? Find(string assetName) => entries.GetValueOrDefault(assetName);

    internal void Add(AssetEntry entry)
    {
        entries[entry.name] = entry;
        loaded.Remove(entry.name);
    }

    internal byte[] Read(string file) => files.Read(file);

    internal object? GetOrLoad(string key, Func<object?> load)
    {
        if (loaded.TryGetValue(key, out var known))
            return known;
        if (!loading.Add(key))
        {
            throw new InvalidDataException("It refers to itself in a circle: leave one of the references out.");
        }

        try
        {
            return loaded[key] = load();
        }
        finally
        {
            loading.Remove(key);
        }
    }

    internal bool Holds(object asset) => loaded.Values.Contains(asset, ReferenceEqualityComparer.Instance);

    internal void ForgetLoaded() => loaded.Clear();

    internal void ForgetFailed()
    {
        foreach (var failed in loaded.Where(one => one.Value is null).Select(one => one.Key).ToList())
            loaded.Remove(failed);
    }

    /// <param name="part">Null for the whole picture.</param>
    internal Picture? GetPicture(AssetEntry entry, string? part) =>
        (Picture?)GetOrLoad($"{entry.name}#{part}", () =>
            entry.drawing!.part.Find(one => one.name == (part ?? "")) is { IsDrawn: true } found
                ? MakePicture(entry, found)
                : null
        );

    /// <summary>A piece by itself, as large as it is drawn.</summary>
    internal Picture GetPiece(AssetEntry entry, PartEntry piece)
    {
        var name = $"{AssetPath.Key(entry.name)}/{piece.name}";
        return GetTexture(piece.texture) is { } texture
            ? new Picture(name, texture, piece.Region, piece.Size) { HasMargin = true }
            : StandIn(name, piece.Size);
    }

    private Picture MakePicture(AssetEntry entry, PartEntry part)
    {
        var name = AssetPath.Key(entry.name);
        var drawing = entry.drawing!;
        if (GetTexture(part.texture) is not { } texture)
            return StandIn(name, drawing.size);

        var area = new Rect(new Vector2(part.at.X, drawing.size.Y - part.at.Y - part.Size.Y), part.Size);
        var insets = drawing.insets is [var left, var top, var right, var bottom]
            ? new Insets(left, top, right, bottom)
            : default;
        return new Picture(name, texture, part.Region, drawing.size, area, insets) { HasMargin = true };
    }

    /// <summary>A view with an empty place is better than no view.</summary>
    private static Picture StandIn(string name, Vector2 size) => Stage.Current.Get<MissingPictures>().StandIn(name, size);

    /// <summary>Null for a damaged one, which is logged once.</summary>
    private Texture? GetTexture(int number)
    {
        if (damaged.Contains(number))
            return null;

        var entry = textureEntries[number];
        try
        {
            return textures[number] ??= new Texture(
                $"{Name}/{entry.file}",
                Texture.Decode(() => files.Read(entry.half), $"{Name}/{entry.half}"),
                () => files.Read(entry.file)
            );
        }
        catch (InvalidDataException exception)
        {
            Log.Error(exception.Message);
            damaged.Add(number);
            return null;
        }
    }
}

/// <summary>Where the bytes of a bundle come from.</summary>
internal interface IBundleFiles : IDisposable
{
    /// <exception cref="InvalidDataException">The file is missing or damaged.</exception>
    byte[] Read(string file);
}
