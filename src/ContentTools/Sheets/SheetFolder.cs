namespace Vantor.ContentTools;

/// <summary>All sheets of the content: every record with its place, so that a rule can say where something is wrong.</summary>
public sealed class SheetFolder
{
    private readonly Dictionary<string, SheetRow> rows = [];
    private readonly List<SheetReference> references = [];
    private readonly HashSet<string> faultyIds = [];

    /// <summary>Checks each sheet by itself, then what they say about each other.</summary>
    public SheetFolder(ContentBuild build)
    {
        var folder = Path.Combine(build.ContentFolder, "sheets");
        var readers = new VantorCSVDataTreeProviderAutoMap();
        foreach (var name in readers.Keys.Order(StringComparer.Ordinal))
        {
            var file = Path.Combine(folder, name + ".csv");
            if (File.Exists(file))
                build.Check(name, () => Add(new Sheet(file, File.ReadAllText(file), readers.Get(name))));
        }

        build.Check("names of sheets", () =>
            Directory
                .GetFiles(folder)
                .Where(file => !IsNote(file))
                .Where(file => Path.GetExtension(file) != ".csv" || !readers.Has(Path.GetFileNameWithoutExtension(file)))
                .Order(StringComparer.Ordinal)
                .Select(file => new ContentFault(file, 1, "no sheet has this name"))
        );
        foreach (var row in ImpliedData.CharactersOfCards(rows.Values.ToList()))
            rows.TryAdd(row.Record.id, row);
        build.Check("references", FindBrokenReferences);
        build.Check("inactive cards", FindInactiveCards);
    }

    public IEnumerable<SheetRow> Rows => rows.Values;

    /// <summary>"Currency" for "Currency101".</summary>
    public static string KindOf(string id) => id.TrimEnd([.. "0123456789"]);

    public string SheetOf(string id) => Path.GetFileNameWithoutExtension(rows[id].File);

    public ContentFault Fault(string id, string text) => new(rows[id].File, rows[id].Line, $"{id}: {text}");

    /// <summary>Office programs and file managers leave notes of their own beside a sheet.</summary>
    private static bool IsNote(string file) => Path.GetFileName(file)[0] is '.' or '~';

    private void Add(Sheet sheet)
    {
        references.AddRange(sheet.References);
        faultyIds.UnionWith(sheet.FaultyIds);
        ContentFaultException.ThrowIfAny([
            .. sheet.Faults,
            .. sheet
                .Rows.Where(row => !rows.TryAdd(row.Record.id, row))
                .Select(row => new ContentFault(
                    row.File,
                    row.Line,
                    $"id: {row.Record.id} exists already in {Place(row.Record.id)}"
                )),
        ]);
    }

    private IEnumerable<ContentFault> FindBrokenReferences() =>
        references
            .Where(reference => !rows.ContainsKey(reference.Id) && !faultyIds.Contains(reference.Id))
            .Select(reference => new ContentFault(
                reference.File,
                reference.Line,
                $"{reference.Column}: {reference.Id} does not exist{SheetsFor(reference.Id)}"
            ));

    /// <summary>The game doesn't know an inactive card, and stops where anything but the card itself names it.</summary>
    private IEnumerable<ContentFault> FindInactiveCards() =>
        from reference in references
        where
            rows.GetValueOrDefault(reference.Id) is { Record: VantorCurrencyData { isActive: false } } card
            && card.File != reference.File
        select new ContentFault(reference.File, reference.Line, $"{reference.Column}: {reference.Id} isn't active");

    /// <summary>Where a record that is missing could be added.</summary>
    private string SheetsFor(string id)
    {
        var sheets = rows.Where(row => KindOf(row.Key) == KindOf(id))
            .Select(row => Path.GetFileName(row.Value.File))
            .Distinct()
            .ToList();
        return sheets.Count == 0 ? "" : $". Records of its kind stand in {string.Join(", ", sheets)}";
    }

    private string Place(string id) => $"{Path.GetFileName(rows[id].File)}, line {rows[id].Line}";
}
