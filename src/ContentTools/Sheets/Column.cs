using System.Globalization;

namespace Vantor.ContentTools;

/// <summary>
/// One column of a record: its key in the sheet, how it is read, and the record's field that takes the value.
/// </summary>
public sealed record Column(string Name, Func<CSVTreeDataBranch, object?> Read)
{
    /// <summary>The name of the constructor's argument or of the property; the same as the column's as a rule.</summary>
    public string Field { get; init; } = Name;

    /// <summary>The cells stand below numbered keys.</summary>
    public bool IsList { get; init; }

    /// <summary>An empty entry of the list keeps its place, so later ones don't move.</summary>
    public bool KeepsGaps { get; init; }

    /// <summary>The columns of the record that stands here; none for plain cells.</summary>
    public Func<IReadOnlyList<Column>> Parts { get; init; } = () => [];

    /// <summary>What the ids of the records named here begin with; null when the cells name none.</summary>
    public string? Names { get; init; }

    /// <summary>The lowest number that may stand here; null for any, and for what is no number.</summary>
    public double? AtLeast { get; init; }

    /// <summary>False for a field that the sheet has no column for.</summary>
    public bool IsInSheet { get; init; } = true;

    /// <summary>The record calls it differently.</summary>
    public Column As(string field) => this with { Field = field };

    public static Column Text(string name) => new(name, row => row.GetString(name));

    public static Column Int(string name) => new(name, row => row.GetInt(name));

    public static Column Long(string name) => new(name, row => row.GetLong(name));

    public static Column Long(string name, long atLeast) => new(name, row => Math.Max(atLeast, row.GetLong(name)));

    public static Column Double(string name) => new(name, row => row.GetDouble(name));

    /// <summary>A number that the record keeps as a real one, and the content file as an int.</summary>
    public static Column DoubleStoredAsInt(string name) =>
        new(name, row =>
            row.GetDouble(name) is var value && Math.Truncate(value) is >= int.MinValue and <= int.MaxValue
                ? value
                : throw new OverflowException($"{row.GetChild(name)} The number is out of the range of Int32.")
        );

    public static Column Bool(string name) => new(name, row => row.GetBool(name));

    public static Column Bool(string name, bool defaultValue) => new(name, row => row.GetBool(name, defaultValue));

    /// <summary>The value stands for a missing column alone.</summary>
    public static Column BoolIfAny(string name, bool withoutColumn) =>
        new(name, row => row.HasChild(name) ? row.GetBool(name) : withoutColumn);

    public static Column EnumOf<T>(string name)
        where T : struct, Enum => new(name, row => row.GetEnum<T>(name));

    public static Column EnumsOf<T>(string name)
        where T : struct, Enum => new(name, row => row.GetEnumArray<T>(name)) { IsList = true };

    public static Column Floats(string name) => new(name, row => row.GetFloatArray(name)) { IsList = true };

    public static Column Doubles(string name) => new(name, row => row.GetDoubleArray(name)) { IsList = true };

    /// <summary>The record's own id: the cell holds its number.</summary>
    public static Column Key(string prefix) => new("id", row => row.GetId("id", prefix));

    public static Column Id(string name, string prefix) => new(name, row => row.GetId(name, prefix)) { Names = prefix };

    public static Column IdOrEmpty(string name, string prefix, string suffix = "") =>
        new(name, row => row.IsNull(name) ? "" : row.GetId(name, prefix) + suffix) { Names = prefix };

    public static Column Ids(string name, string prefix) =>
        new(name, row => row.GetIdArray(name, prefix)) { IsList = true, Names = prefix };

    /// <summary>Every position stays: an empty cell gives an empty id.</summary>
    public static Column EveryId(string name, string prefix) =>
        new(name, row => EveryId(row.GetChild<CSVTreeDataBranch>(name), prefix))
        {
            IsList = true,
            KeepsGaps = true,
            Names = prefix,
        };

    public static Column Modifiers(string name, string prefix) =>
        new(name, row => row.GetModifiers(name, prefix))
        {
            IsList = true,
            Parts = () => ModifierCSVTreeDataProvider.ColumnsFor(prefix),
        };

    public static Column OneOf<T, TProvider>(string name)
        where TProvider : CSVTreeDataProvider<T>, new() =>
        new(name, row => row.GetValue<T, TProvider>(name)) { Parts = () => new TProvider().columns };

    public static Column ListOf<T, TProvider>(string name)
        where TProvider : CSVTreeDataProvider<T>, new() =>
        new(name, row => row.GetArray<T, TProvider>(name)) { IsList = true, Parts = () => new TProvider().columns };

    /// <summary>The record has this field, the sheet has not.</summary>
    public static Column Always(string field, object? value) => new(field, _ => value) { IsInSheet = false };

    private static string[] EveryId(CSVTreeDataBranch list, string prefix) =>
        Enumerable
            .Range(0, list.length)
            .Select(position => position.ToString(CultureInfo.InvariantCulture))
            .Select(key => list.IsNull(key) ? "" : list.GetId(key, prefix))
            .ToArray();
}
