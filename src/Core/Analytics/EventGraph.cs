using System.Formats.Nrbf;

namespace Tessaro.Services.Trackwell;

/// <summary>
/// Reads and writes event tables as one object graph of the MS-NRBF format: a list of hash tables. Reading takes them
/// as plain data and never makes an object of a type that the file names.
/// </summary>
internal static class EventGraph
{
    /// <summary>Far deeper than any event. A damaged reference can make a table contain itself.</summary>
    private const int MostLevels = 16;

    public static byte[] Write(List<Dictionary<string, object>> events)
    {
        using var file = new MemoryStream();
        using var writer = new EventGraphWriter(file);
        writer.Write(events);
        return file.ToArray();
    }

    /// <exception cref="InvalidDataException">The file holds something other than events.</exception>
    public static List<Dictionary<string, object>> Read(Stream file) => ReadList(NrbfDecoder.DecodeClassRecord(file), 0);

    private static List<Dictionary<string, object>> ReadList(ClassRecord list, int level)
    {
        if (!list.HasMember("_items") || !list.HasMember("_size"))
            throw Unexpected(list);

        var items = Elements(list, "_items");
        return [.. items.Take(list.GetInt32("_size")).Select(item => ReadTable((ClassRecord)item!, level + 1))];
    }

    private static Dictionary<string, object> ReadTable(ClassRecord table, int level)
    {
        if (level > MostLevels)
            throw new InvalidDataException("An event contains itself.");
        if (!table.HasMember("Keys") || !table.HasMember("Values"))
            throw Unexpected(table);

        var values = Elements(table, "Values");
        var result = new Dictionary<string, object>();
        foreach (var key in Elements(table, "Keys"))
            result[(string)ReadValue(key, level)] = ReadValue(values[result.Count], level);
        return result;
    }

    private static SerializationRecord?[] Elements(ClassRecord owner, string member) =>
        owner.GetArrayRecord(member) is SZArrayRecord<SerializationRecord?> array ? array.GetArray() : throw Unexpected(owner);

    private static object ReadValue(object? value, int level) =>
        value switch
        {
            string or int or long or double or bool => value,
            PrimitiveTypeRecord primitive => ReadValue(primitive.Value, level),
            ClassRecord record => record.HasMember("_items") ? ReadList(record, level) : ReadTable(record, level + 1),
            null => "",
            _ => throw new InvalidDataException($"Events hold no {value.GetType().Name}."),
        };

    private static InvalidDataException Unexpected(ClassRecord record) => new($"Events hold no {record.TypeName.FullName}.");
}
