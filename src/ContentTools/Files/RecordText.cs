using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Vantor.ContentTools;

/// <summary>Writes records as text: a heading with kind and id, then a line for each field, lists and parts set in.</summary>
public static class RecordText
{
    public static void Write(IEnumerable<IStaticData> records, TextWriter output)
    {
        foreach (var record in records)
        {
            output.WriteLine($"{record.GetType().Name} {record.id}");
            WriteFields(record, "  ", output);
            output.WriteLine();
        }
    }

    private static void WriteFields(object record, string indent, TextWriter output)
    {
        foreach (var (name, value) in Fields(record))
        {
            if (AsLine(value) is { } line)
            {
                output.WriteLine($"{indent}{name}: {line}");
                continue;
            }

            output.WriteLine($"{indent}{name}:");
            if (value is IEnumerable list)
                WriteParts(list, indent + "  ", output);
            else
                WriteFields(value!, indent + "  ", output);
        }
    }

    private static void WriteParts(IEnumerable list, string indent, TextWriter output)
    {
        foreach (var part in list)
        {
            output.WriteLine(indent + "-");
            WriteFields(part, indent + "  ", output);
        }
    }

    private static IEnumerable<(string Name, object? Value)> Fields(object record)
    {
        var type = record.GetType();
        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance))
            if (property.Name != nameof(IStaticData.id))
                yield return (property.Name, property.GetValue(record));
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            yield return (field.Name, field.GetValue(record));
    }

    /// <summary>Null for what has parts of its own.</summary>
    private static string? AsLine(object? value) =>
        value switch
        {
            null => "",
            string text => text.Replace("\n", "\\n"),
            Enum member => member.ToString(),
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            bool => value.ToString(),
            IEnumerable list => list.Cast<object?>().Select(AsLine).ToList() is var entries && !entries.Contains(null)
                ? string.Join(", ", entries)
                : null,
            _ => null,
        };
}
