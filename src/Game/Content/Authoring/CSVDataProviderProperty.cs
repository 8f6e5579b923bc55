using System.Reflection;

namespace Vantor;

public enum CSVDataProviderType
{
    Id = 0,
    NullableId = 1,
    String = 2,
    Long = 3,
    ModifierArray = 4,
    Bool = 5,
    IdArray = 6,
    Int = 7,
    Enum = 8,
    Double = 9,
    DefaultArray = 10,
    FloatArray = 11,
    EnumArray = 12,
    DoubleArray = 13,
}

/// <summary>How a field of a record is read from a sheet.</summary>
/// <param name="atLeast">The lowest number that the sheet may have here. Unless this says otherwise, it is above 0.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CSVDataProviderProperty(
    string? name = null,
    string? id = null,
    bool nullableId = false,
    bool forceBasicString = false,
    string? overrideFieldName = null,
    string? nullableIdSuffix = null,
    string? fullOverride = null,
    string? defaultValue = null,
    double atLeast = double.Epsilon
) : Attribute, IProviderProperty
{
    private FieldInfo? _field;

    public CSVDataProviderType? type { get; set; }

    /// <summary>The record's name of the value.</summary>
    public string argument => overrideFieldName ?? FieldName;

    /// <summary>The column; for ids what they begin with, for modifiers whose targets they name.</summary>
    public string column => name ?? FieldName;

    public string idColumn => id ?? argument;

    public string? defaultValue { get; } = defaultValue;

    public double atLeast { get; } = atLeast;

    public string generatorName { private get; set; } = "";

    public FieldInfo? field
    {
        get => _field;
        set
        {
            _field = value;
            type ??= KindOf(Field.FieldType);
        }
    }

    /// <summary>The same as a line of source.</summary>
    public string GetCsvCommand()
    {
        if (fullOverride is not null)
            return fullOverride;

        var element = Field.FieldType.GetElementType()?.Name ?? "";
        return type switch
        {
            CSVDataProviderType.Id => $"{argument}: csvTree.GetId(\"{idColumn}\", \"{column}\")",
            CSVDataProviderType.NullableId =>
                $"{argument}: !csvTree.IsNull(\"{idColumn}\") ? csvTree.GetId(\"{idColumn}\", \"{column}\") {nullableIdSuffix} : \"\"",
            CSVDataProviderType.ModifierArray => $"{argument}: csvTree.GetModifiers<ModifierData>(\"{idColumn}\",\"{column}\")",
            CSVDataProviderType.Bool when defaultValue is not null =>
                $"{argument}: csvTree.GetBool(\"{column}\", {defaultValue})",
            CSVDataProviderType.IdArray => $"{argument}: csvTree.GetIdArray(\"{idColumn}\", \"{column}\")",
            CSVDataProviderType.Enum => $"{argument}: csvTree.GetEnum<{Field.FieldType.Name}>(\"{column}\")",
            CSVDataProviderType.EnumArray => $"{argument}: csvTree.GetEnumArray<{element}>(\"{column}\")",
            CSVDataProviderType.DefaultArray =>
                $"{argument} : csvTree.GetArray<{element}, {element.TrimEnd("Data")}CSVTreeDataProvider>(\"{column}\")",
            null => $"{argument} : csvTree.GetValue<{Field.FieldType.Name}, "
                + $"{Field.FieldType.Name.TrimEnd("Data")}CSVTreeDataProvider>(\"{column}\")",
            _ => $"{argument}: csvTree.Get{type}(\"{column}\")",
        };
    }

    private FieldInfo Field => _field ?? throw new InvalidOperationException("The attribute's field has not been set.");

    private string FieldName => Field.PlainName();

    private CSVDataProviderType? KindOf(Type value)
    {
        if (value == typeof(string))
            return KindOfText();
        if (value.IsEnum)
            return CSVDataProviderType.Enum;
        if (value.GetElementType() is { } element)
            return KindOfList(element);

        return Type.GetTypeCode(value) switch
        {
            TypeCode.Int64 => CSVDataProviderType.Long,
            TypeCode.Boolean => CSVDataProviderType.Bool,
            TypeCode.Int32 => CSVDataProviderType.Int,
            TypeCode.Double => CSVDataProviderType.Double,
            _ => null,
        };
    }

    private CSVDataProviderType KindOfText()
    {
        if (nullableId)
            return forceBasicString && id is null ? CSVDataProviderType.String : CSVDataProviderType.NullableId;

        return id is null && (forceBasicString || name is null) ? CSVDataProviderType.String : CSVDataProviderType.Id;
    }

    private static CSVDataProviderType KindOfList(Type element)
    {
        if (element == typeof(ModifierData))
            return CSVDataProviderType.ModifierArray;
        if (element == typeof(string))
            return CSVDataProviderType.IdArray;
        if (element == typeof(float))
            return CSVDataProviderType.FloatArray;
        if (element == typeof(double))
            return CSVDataProviderType.DoubleArray;

        return element.IsEnum ? CSVDataProviderType.EnumArray : CSVDataProviderType.DefaultArray;
    }
}
