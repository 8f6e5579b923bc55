namespace Vantor;

public enum GeneratorMode
{
    Both = 0,
    CSV = 1,
    FlatBuffer = 2,
}

/// <summary>
/// Names the record's sheet. The marks on the record's fields say how the content tool reads it, and what the providers of
/// content files have to do: those are written by hand, in <c>Data/Providers</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class DataProviderGenerator(
    string? csvMapping = null,
    bool automap = false,
    string[]? inheritanceExclusions = null,
    Type? bufferOverride = null,
    GeneratorMode mode = GeneratorMode.Both
) : Attribute
{
    /// <summary>The key of the record's sheet.</summary>
    public string? csvMapping { get; } = csvMapping;

    /// <summary>The record's reader joins the map that is filled automatically.</summary>
    public bool autoMap { get; } = automap;

    public List<string> inheritanceExclusions { get; } = [.. inheritanceExclusions ?? []];

    /// <summary>The table to use in place of the one named after the record.</summary>
    public Type? bufferOverride { get; } = bufferOverride;

    /// <summary>The record class, once a tool has found it.</summary>
    public Type? type { get; set; }

    public List<CSVDataProviderProperty> csvProperties { get; } = [];

    public List<FlatBufferProviderProperty> flatBufferProperties { get; } = [];

    public bool buildCSV => mode is GeneratorMode.Both or GeneratorMode.CSV;

    public bool buildFlatBuffer => mode is GeneratorMode.Both or GeneratorMode.FlatBuffer;

    public bool isStaticCSV => typeof(IStaticData).IsAssignableFrom(type);
}
