using System.Reflection;
using Tessaro.Services.Localization;

namespace Vantor;

public enum BufferDataProviderType
{
    String = 0,
    StringArray = 1,
    Long = 2,
    Bool = 3,
    Enum = 4,
    Double = 5,
    DoubleArray = 6,
    Int = 7,
    Array = 8,
    LocalizeableString = 9,
    FloatArray = 10,
    ProviderArray = 11,
    Provider = 12,
}

public enum FlatBufferMode
{
    ReadWrite = 0,
    ReadOnly = 1,
    WriteOnly = 2,
}

/// <summary>How a field of a record is read from a content file and written back, as the lines of source that do it.</summary>
/// <param name="read">The table's accessor.</param>
/// <param name="readFieldName">The argument that takes what was read.</param>
/// <param name="write">The argument that takes what is written.</param>
/// <param name="writePropertyName">The record's property that is written.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FlatBufferProviderProperty(
    string? read = null,
    string? readFieldName = null,
    string? write = null,
    string? writePropertyName = null,
    string? overrideWrite = null,
    FlatBufferMode mode = FlatBufferMode.ReadWrite,
    Type? writeTypeCast = null,
    Type? readTypeCast = null,
    string? overrideVector = null,
    string? overrideRead = null
) : Attribute, IProviderProperty
{
    private FieldInfo? _field;

    public BufferDataProviderType? type { get; set; }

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

    public static bool IsGenerator(Type dataType) =>
        dataType.GetCustomAttributes<DataProviderGenerator>(inherit: true).Count() == 1;

    /// <summary>None for a field that is only written, or that the game finds in another way.</summary>
    public string? GetReadCommand()
    {
        if (mode == FlatBufferMode.WriteOnly || type == BufferDataProviderType.LocalizeableString && overrideRead is null)
            return null;
        if (overrideRead is not null)
            return overrideRead;

        var vector = $"(buffer.{Accessor}Length, buffer.{Accessor})";
        var cast = Cast(readTypeCast);
        return $"{readFieldName ?? FieldName}: "
            + type switch
            {
                BufferDataProviderType.StringArray => $"{cast}FlatBufferUtilities.CreateArray<string>{vector}",
                BufferDataProviderType.Enum => $"{cast}FlatBufferUtilities.ConvertEnum<{ValueName}>(buffer.{Accessor})",
                BufferDataProviderType.DoubleArray or BufferDataProviderType.Array or BufferDataProviderType.FloatArray =>
                    $"{cast}FlatBufferUtilities.CreateArray<{Element.Name}>{vector}",
                BufferDataProviderType.ProviderArray =>
                    $"FlatBufferUtilities.GetDataCollectionFromProvider<{Provider(Element)}>{vector}",
                BufferDataProviderType.Provider =>
                    $"FlatBufferUtilities.GetDataFromProvider<{Provider(Field.FieldType)}>(buffer.{Accessor})",
                _ => $"{cast}buffer.{Accessor}",
            };
    }

    /// <summary>None for a field that is only read.</summary>
    public string? GetWriteCommand()
    {
        if (mode == FlatBufferMode.ReadOnly)
            return null;
        if (overrideWrite is not null)
            return overrideWrite;

        var property = writePropertyName ?? FieldName;
        var cast = Cast(writeTypeCast);
        string Vector(string values, string? vector = null) =>
            $"{Table}.Create{vector ?? property.Capitalize()}Vector(_builder, {values})";

        return $"{WriteArgument}: "
            + type switch
            {
                BufferDataProviderType.String => $"{cast}_builder.CreateString(data.{property})",
                BufferDataProviderType.StringArray => Vector($"data.{property}.GetStringOffsets(_builder)"),
                BufferDataProviderType.Double when writeTypeCast is null && IsWholeInTable => $"(Int32)data.{property}",
                BufferDataProviderType.Long
                or BufferDataProviderType.Bool
                or BufferDataProviderType.Double
                or BufferDataProviderType.Int => $"{cast}data.{property}",
                BufferDataProviderType.Enum =>
                    $"FlatBufferUtilities.ConvertEnum<{writeTypeCast?.Name ?? ValueName + "Buffer"}>(data.{property})",
                BufferDataProviderType.DoubleArray or BufferDataProviderType.FloatArray => Vector($"data.{property}"),
                BufferDataProviderType.LocalizeableString => $"{cast}default(Offset<LocalizableStringBuffer>)",
                BufferDataProviderType.ProviderArray => Vector(
                    $"FlatBufferUtilities.SaveDataProviders<{Provider(Element)}>"
                        + $"(data.{property}{(writeTypeCast is null ? "" : " as " + writeTypeCast.Name)}, _builder)",
                    overrideVector
                ),
                BufferDataProviderType.Provider => $"FlatBufferUtilities.SaveDataProvider<{Provider(Field.FieldType)}>"
                    + $"(data.{property} as {writeTypeCast?.Name ?? ValueName}, _builder)",
                _ => throw new NotImplementedException($"This is not yet implemented for this property type [{property}]"),
            };
    }

    private FieldInfo Field => _field ?? throw new InvalidOperationException("The attribute's field has not been set.");

    private string Table => generatorName.TrimEnd("Buffer") + "Buffer";

    private string Accessor => read ?? FieldName.Capitalize();

    /// <summary>Some tables keep a real number without its fraction.</summary>
    private bool IsWholeInTable =>
        GetType().Assembly.GetType($"{nameof(Vantor)}.{Table}")?.GetProperty(Accessor)?.PropertyType == typeof(int);

    private string FieldName => Field.PlainName();

    private string ValueName => Field.FieldType.Name;

    private Type Element => Field.FieldType.GetElementType()!;

    /// <summary>What has to be created before the table has an offset.</summary>
    private string WriteArgument =>
        write
        ?? FieldName
            + (
                type
                    is BufferDataProviderType.String
                        or BufferDataProviderType.StringArray
                        or BufferDataProviderType.FloatArray
                        or BufferDataProviderType.ProviderArray
                    ? "Offset"
                    : ""
            );

    private static string Cast(Type? cast) => cast is null ? "" : $"({cast.Name})";

    private static string Provider(Type record)
    {
        var table = record.GetCustomAttribute<DataProviderGenerator>()?.bufferOverride?.Name ?? record.Name + "Buffer";
        return $"{record.Name.TrimEnd("Data")}FlatBufferDataProvider, {record.Name}, {table}?, Offset<{table}>";
    }

    private static BufferDataProviderType? KindOf(Type value)
    {
        if (value == typeof(string))
            return BufferDataProviderType.String;
        if (value == typeof(LocalizableString))
            return BufferDataProviderType.LocalizeableString;
        if (value.IsEnum)
            return BufferDataProviderType.Enum;
        if (value.GetElementType() is { } element)
            return KindOfList(element);

        return Type.GetTypeCode(value) switch
        {
            TypeCode.Int64 => BufferDataProviderType.Long,
            TypeCode.Boolean => BufferDataProviderType.Bool,
            TypeCode.Int32 => BufferDataProviderType.Int,
            TypeCode.Double => BufferDataProviderType.Double,
            _ => IsGenerator(value) ? BufferDataProviderType.Provider : null,
        };
    }

    private static BufferDataProviderType KindOfList(Type element)
    {
        if (element == typeof(string))
            return BufferDataProviderType.StringArray;
        if (element == typeof(float))
            return BufferDataProviderType.FloatArray;
        if (element == typeof(double))
            return BufferDataProviderType.DoubleArray;

        return IsGenerator(element) ? BufferDataProviderType.ProviderArray : BufferDataProviderType.Array;
    }
}
