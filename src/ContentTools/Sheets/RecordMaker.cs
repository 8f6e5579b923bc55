using System.Reflection;

namespace Vantor.ContentTools;

/// <summary>
/// Builds a record from the values of its columns: the richest constructor whose arguments all have a column takes them by
/// name, properties take the rest. A column that reaches nothing is a mistake of the column table and is thrown.
/// </summary>
public sealed class RecordMaker<T>
{
    private static RecordMaker<T>? maker;

    private readonly ConstructorInfo constructor;
    private readonly int[] arguments;
    private readonly (PropertyInfo Property, int Column)[] properties;

    private RecordMaker(IReadOnlyList<Column> columns)
    {
        int ColumnOf(string? name) => columns.ToList().FindIndex(column => column.Field == name || column.Name == name);

        constructor = typeof(T)
            .GetConstructors()
            .Where(c => c.GetParameters().All(p => ColumnOf(p.Name) >= 0))
            .MaxBy(c => c.GetParameters().Length)
            ?? throw Unreached(columns[0]);
        arguments = [.. constructor.GetParameters().Select(p => ColumnOf(p.Name))];
        properties = [.. Enumerable.Range(0, columns.Count).Except(arguments).Select(i => (PropertyFor(columns[i]), i))];
    }

    /// <summary>Made once: all sheets of a record have the same table of columns.</summary>
    public static RecordMaker<T> For(IReadOnlyList<Column> columns) => maker ??= new RecordMaker<T>(columns);

    public T Make(object?[] values)
    {
        var record = constructor.Invoke(
            BindingFlags.DoNotWrapExceptions,
            null,
            Array.ConvertAll(arguments, column => values[column]),
            null
        );
        foreach (var (property, column) in properties)
            property.SetValue(record, values[column]);
        return (T)record;
    }

    private static PropertyInfo PropertyFor(Column column)
    {
        var property = typeof(T).GetProperty(column.Field);
        return property is { CanWrite: true } ? property : throw Unreached(column);
    }

    private static InvalidOperationException Unreached(Column column) =>
        new($"No constructor or property of {typeof(T).Name} takes the column {column.Name}.");
}
