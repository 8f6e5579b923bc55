using Tessaro.Core;
using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>All texts of one language.</summary>
[Authored]
public sealed class LocalizationLibrary : DataAsset
{
    private readonly Dictionary<string, string> lookUp = [];

    [Authored("entry")]
    private List<LocalizationEntry> entries = [];

    [Authored("displayName")]
    private string _displayName = "";

    public LocalizationLibrary() { }

    public LocalizationLibrary(string name, string displayName, LocalizationLookup texts)
    {
        this.name = name;
        _displayName = displayName;
        entries = [.. texts.dictionary.Select(text => new LocalizationEntry { id = text.Key, text = text.Value })];
    }

    /// <summary>The language's name as players read it.</summary>
    public string displayName => _displayName;

    /// <summary>Whether a text that is missing or empty stays empty, instead of saying that it is missing.</summary>
    [Authored]
    public bool allowEmptyStrings { get; set; }

    public string this[string? guid]
    {
        get
        {
            if (guid is not null && lookUp.TryGetValue(guid, out var text) && !string.IsNullOrEmpty(text))
                return text;

            return allowEmptyStrings ? "" : LocalizableString.DEFAULT_VALUE_IF_LOCALIZATION_IS_MISSING;
        }
    }

    /// <summary>Reads a table with the columns id and text, the form in which texts are written and translated.</summary>
    public static LocalizationLibrary FromCsv(string name, string displayName, string csv)
    {
        var texts = new Dictionary<string, string>();
        var table = CSVReader.OfText(csv);
        table.ReadNextRow(); // the columns' names
        table.ReadRemainingRows(row =>
        {
            if (row.Length != 2)
                throw new InvalidDataException($"{name}: the row of the text {row[0]} hasn't two columns.");
            if (!texts.TryAdd(row[0], row[1]))
                throw new InvalidDataException($"{name}: the text {row[0]} stands there twice.");
        });

        return new LocalizationLibrary(name, displayName, texts);
    }

    /// <summary>Makes the stored texts ready to be looked up. An id that is already there is an error.</summary>
    public void CacheEntries()
    {
        foreach (var entry in entries)
            lookUp.Add(entry.id, entry.text);
        entries = [];
    }

    /// <summary>Adds a text unless there is one with this id.</summary>
    public void AddEntry(string guid, string text) => lookUp.TryAdd(guid, text);
}

/// <summary>One text of a language, as its file holds it.</summary>
[Authored]
public sealed class LocalizationEntry
{
    [Authored]
    public string id = "";

    [Authored]
    public string text = "";
}

/// <summary>Texts by their ids, in the form in which a library is handed over.</summary>
public sealed class LocalizationLookup : ArraySerializedDictionary<string, string>
{
    public static implicit operator Dictionary<string, string>(LocalizationLookup lookUp) => lookUp.dictionary;

    public static implicit operator LocalizationLookup(Dictionary<string, string> texts) => new() { dictionary = texts };
}
