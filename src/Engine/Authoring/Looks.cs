namespace Tessaro.Engine;

/// <summary>The styles, colours and sorting layers of all loaded bundles. They are read when first asked for.</summary>
/// <param name="files">The files with looks and layers; later ones win.</param>
internal sealed class Looks(Func<Problems, IEnumerable<AuthoredFile>> files)
{
    private readonly Dictionary<string, Colour> colours = [];
    private readonly Dictionary<string, (Element Look, AuthoredFile File)> looks = [];
    private bool isRead;

    public IReadOnlyDictionary<string, (Element Look, AuthoredFile File)> All
    {
        get
        {
            Read();
            return looks;
        }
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

    /// <summary>The bundles are others now.</summary>
    public void Clear()
    {
        isRead = false;
        looks.Clear();
        colours.Clear();
    }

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
                looks[name] = (look, file);
            else if (Engine.Colour.TryParse(look["value"], out var colour))
                colours[name] = colour;
            else
                problems.Add(look.Place, "A colour needs a value like #FFF8EC.");
        }
    }
}
