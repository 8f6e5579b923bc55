namespace Tessaro.Engine;

/// <summary>The styles, colours and sorting layers of all loaded bundles. They are read when first asked for.</summary>
/// <param name="files">The files with looks and layers; later ones win.</param>
internal sealed class Looks(Func<Problems, IEnumerable<AuthoredFile>> files)
{
    /// <summary>The one folder whose looks hold everywhere.</summary>
    private const string SharedFolder = "Interface";

    private readonly Dictionary<string, Colour> colours = [];
    private readonly Dictionary<(string Folder, string Name), (Element Look, AuthoredFile File)> looks = [];
    private bool isRead;

    public IEnumerable<(Element Look, AuthoredFile File)> All
    {
        get
        {
            Read();
            return looks.Values;
        }
    }

    /// <summary>
    /// The look that a name means in this file: that of the nearest folder around it, else a shared one. A name like
    /// "Cards/tile" borrows a look from another folder.
    /// </summary>
    public (Element Look, AuthoredFile File)? Find(string name, string askingFile)
    {
        Read();
        if (name.Contains('/'))
            return looks.TryGetValue((Above(name), name[(name.LastIndexOf('/') + 1)..]), out var borrowed) ? borrowed : null;

        foreach (var folder in FoldersFor(askingFile))
        {
            if (looks.TryGetValue((folder, name), out var look))
                return look;
        }

        return null;
    }

    /// <summary>All looks, each written as this file would have to name it.</summary>
    public IEnumerable<string> NamesFor(string askingFile)
    {
        Read();
        var near = FoldersFor(askingFile).ToList();
        return looks.Keys.Select(look => near.Contains(look.Folder) ? look.Name : $"{look.Folder}/{look.Name}");
    }

    /// <exception cref="FormatException">That is no colour.</exception>
    public Colour Colour(string text)
    {
        Read();
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (
            words.Length is 1 or 2
            && (colours.TryGetValue(words[0], out var colour) || Engine.Colour.TryParse(words[0], out colour))
        )
        {
            if (words.Length == 1)
                return colour;
            if (words[1].EndsWith('%'))
                return colour.WithAlpha(colour.A * Converters.Numbers(words[1][..^1], 1)[0] / 100);
        }

        var suggestion = Problems.Suggest(words.FirstOrDefault() ?? "", colours.Keys);
        throw new FormatException(
            $"Write a colour of the looks, \"#RRGGBB\", or either with an opacity like \"60%\".{suggestion}"
        );
    }

    /// <exception cref="FormatException">There is no such sorting layer.</exception>
    public int Layer(string name)
    {
        Read();
        var layers = Stage.Current.Get<SortingLayers>();
        var number = layers.Find(name);
        return number >= 0 ? number : throw Problems.Unknown($"There is no sorting layer \"{name}\".", name, layers.Names);
    }

    public void Read(Problems problems)
    {
        isRead = true; // before reading: a look's colour may be asked for on the way
        foreach (var file in files(problems))
            Read(file, problems);
    }

    /// <summary>To be called when a bundle has been added or removed.</summary>
    public void Clear()
    {
        isRead = false;
        looks.Clear();
        colours.Clear();
    }

    private static IEnumerable<string> FoldersFor(string file)
    {
        for (var folder = FolderOf(file); folder.Length > 0; folder = Above(folder))
            yield return folder;
        yield return "";
        yield return SharedFolder;
    }

    private static string FolderOf(string file) => Above(AssetPath.Inner(file));

    private static string Above(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];

    private void Read()
    {
        if (isRead)
            return;

        var problems = new Problems();
        Read(problems);
        if (problems.Count > 0)
            Log.Error(problems.ToString());
    }

    private void Read(AuthoredFile file, Problems problems)
    {
        if (!file.IsLooks)
        {
            Stage.Current.Get<SortingLayers>().Set(file.Root.Children.Select(layer => layer["name"] ?? ""));
            return;
        }

        foreach (var look in file.Root.Children)
        {
            if (look["name"] is not { } name)
                problems.Add(look.Place, "A look needs a name.");
            else if (look.IsObject)
                looks[(FolderOf(file.Path), name)] = (look, file);
            else if (Engine.Colour.TryParse(look["value"], out var colour))
                colours[name] = colour;
            else
                problems.Add(look.Place, "A colour needs a value like #FFF8EC.");
        }
    }
}
