using System.Reflection;

namespace Vantor.ContentTools;

/// <summary>The columns of a record's sheet, as the marks on its fields tell them: first its own, then the inherited.</summary>
internal static class MarkedColumns
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static IEnumerable<Column> Of(Type record)
    {
        var arguments = record.GetConstructors().SelectMany(constructor => constructor.GetParameters()).ToArray();
        var excluded = record.GetCustomAttribute<DataProviderGenerator>()?.inheritanceExclusions ?? [];
        for (var place = record; place is not null; place = place.BaseType)
            foreach (var field in place.GetFields(OwnFields))
                if (field.GetCustomAttribute<CSVDataProviderProperty>() is { } mark && !excluded.Contains(field.PlainName()))
                    yield return ColumnOf(field, mark, arguments);
    }

    /// <summary>The reader of a record's sheet is named after the record.</summary>
    public static Type ReaderOf(Type record) =>
        typeof(Column).Assembly.GetType($"{typeof(Column).Namespace}.{record.Name.TrimEnd("Data")}CSVTreeDataProvider", true)!;

    private static Column ColumnOf(FieldInfo field, CSVDataProviderProperty mark, ParameterInfo[] arguments)
    {
        mark.field = field;
        var argument = Argument(mark.argument) ?? Argument(field.PlainName());
        if (argument?.ParameterType == typeof(int))
            mark.type = CSVDataProviderType.Int; // goals keep all amounts as real numbers, also where they count things

        var (name, value) = (mark.column, field.FieldType.GetElementType() ?? field.FieldType);
        var column = mark.type switch
        {
            CSVDataProviderType.Id when mark.idColumn == SheetTable.Id => Column.Key(name),
            CSVDataProviderType.Id => Column.Id(mark.idColumn, name),
            CSVDataProviderType.NullableId => Column.IdOrEmpty(mark.idColumn, name),
            CSVDataProviderType.IdArray => Column.Ids(mark.idColumn, name),
            CSVDataProviderType.ModifierArray => Column.Modifiers(mark.idColumn, name),
            CSVDataProviderType.String => Column.Text(name),
            CSVDataProviderType.Int => Number(Column.Int(name)),
            CSVDataProviderType.Long => Number(Column.Long(name)),
            CSVDataProviderType.Double => Number(Column.Double(name)),
            CSVDataProviderType.Bool when mark.defaultValue is { } cell => Column.Bool(name, bool.Parse(cell)),
            CSVDataProviderType.Bool => Column.Bool(name),
            CSVDataProviderType.FloatArray => Number(Column.Floats(name)),
            CSVDataProviderType.DoubleArray => Number(Column.Doubles(name)),
            CSVDataProviderType.Enum => Make(nameof(Column.EnumOf), name, value),
            CSVDataProviderType.EnumArray => Make(nameof(Column.EnumsOf), name, value),
            CSVDataProviderType.DefaultArray => Make(nameof(Column.ListOf), name, value, ReaderOf(value)),
            _ => Make(nameof(Column.OneOf), name, value, ReaderOf(value)),
        };
        return column.As(argument?.Name ?? field.PlainName());

        Column Number(Column column) => column with { AtLeast = mark.atLeast };

        ParameterInfo? Argument(string name) =>
            Array.Find(arguments, argument => argument.Name!.Equals(name, StringComparison.OrdinalIgnoreCase));
    }

    private static Column Make(string kind, string name, params Type[] types) =>
        (Column)typeof(Column).GetMethod(kind)!.MakeGenericMethod(types).Invoke(null, [name])!;
}
