using System.Text;

namespace Tessaro.Services.Trackwell;

/// <summary>Writes the records of an MS-NRBF graph: objects one after another, each referring to later ones by their ids.</summary>
internal sealed class EventGraphWriter(Stream file) : IDisposable
{
    private const string Table = "System.Collections.Hashtable";
    private const string TableList =
        "System.Collections.Generic.List`1[[System.Collections.Hashtable, mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089]]";

    private static readonly Member[] TableListMembers =
    [
        new("_items", Kind.SystemClass, Table + "[]"),
        new("_size", Kind.Int32),
        new("_version", Kind.Int32),
    ];

    private static readonly Member[] TableMembers =
    [
        new("LoadFactor", Kind.Single),
        new("Version", Kind.Int32),
        new("Comparer", Kind.SystemClass, "System.Collections.IComparer"),
        new("HashCodeProvider", Kind.SystemClass, "System.Collections.IHashCodeProvider"),
        new("HashSize", Kind.Int32),
        new("Keys", Kind.ObjectArray),
        new("Values", Kind.ObjectArray),
    ];

    private readonly BinaryWriter writer = new(file, Encoding.UTF8, leaveOpen: true);
    private readonly Queue<Action> later = new();
    private readonly Dictionary<string, int> described = [];
    private int lastId;

    private enum Record : byte
    {
        Header = 0,
        ClassWithId = 1,
        SystemClass = 4,
        Text = 6,
        Array = 7,
        Primitive = 8,
        Reference = 9,
        Null = 10,
        End = 11,
        ObjectArray = 16,
    }

    /// <summary>Type of a member, with the code of its primitive in the upper byte.</summary>
    private enum Kind
    {
        Boolean = 0x0100,
        Double = 0x0600,
        Int32 = 0x0800,
        Int64 = 0x0900,
        Single = 0x0B00,
        SystemClass = 3,
        ObjectArray = 5,
    }

    public void Write(List<Dictionary<string, object>> events)
    {
        Begin(Record.Header);
        foreach (var number in new[] { 1, -1, 1, 0 })
            writer.Write(number); // the first object is the root; version 1.0

        WriteTables(++lastId, events);
        while (later.TryDequeue(out var write))
            write();
        Begin(Record.End);
    }

    public void Dispose() => writer.Dispose();

    private void WriteTables(int id, List<Dictionary<string, object>> tables)
    {
        BeginClass(id, TableList, TableListMembers);
        Refer(array => WriteTableArray(array, tables));
        writer.Write(tables.Count);
        writer.Write(0);
    }

    private void WriteTableArray(int id, List<Dictionary<string, object>> tables)
    {
        Begin(Record.Array);
        writer.Write(id);
        writer.Write((byte)0); // one dimension, from 0
        writer.Write(1);
        writer.Write(tables.Count);
        writer.Write((byte)Kind.SystemClass);
        writer.Write(Table);
        foreach (var table in tables)
            Refer(entry => WriteTable(entry, table));
    }

    private void WriteTable(int id, Dictionary<string, object> table)
    {
        BeginClass(id, Table, TableMembers);
        writer.Write(0.72f);
        writer.Write(table.Count);
        Begin(Record.Null);
        Begin(Record.Null);
        writer.Write(table.Count * 2 + 3);
        Refer(array => WriteObjects(array, table.Keys));
        Refer(array => WriteObjects(array, table.Values));
    }

    private void WriteObjects(int id, IReadOnlyCollection<object?> values)
    {
        Begin(Record.ObjectArray);
        writer.Write(id);
        writer.Write(values.Count);
        foreach (var value in values)
            WriteObject(value);
    }

    private void WriteObject(object? value)
    {
        switch (value)
        {
            case null:
                Begin(Record.Null);
                break;
            case string text:
                Begin(Record.Text);
                writer.Write(++lastId);
                writer.Write(text);
                break;
            case bool flag:
                BeginPrimitive(Kind.Boolean);
                writer.Write(flag);
                break;
            case int number:
                BeginPrimitive(Kind.Int32);
                writer.Write(number);
                break;
            case long number:
                BeginPrimitive(Kind.Int64);
                writer.Write(number);
                break;
            case float or double:
                BeginPrimitive(Kind.Double);
                writer.Write(Convert.ToDouble(value));
                break;
            case Dictionary<string, object> table:
                Refer(id => WriteTable(id, table));
                break;
            case List<Dictionary<string, object>> tables:
                Refer(id => WriteTables(id, tables));
                break;
            default:
                throw new InvalidDataException($"An event can't hold a {value.GetType().Name}.");
        }
    }

    /// <summary>Writes a reference now, and the object itself later.</summary>
    private void Refer(Action<int> write)
    {
        var id = ++lastId;
        Begin(Record.Reference);
        writer.Write(id);
        later.Enqueue(() => write(id));
    }

    /// <summary>The first object of a class describes its members. Later ones refer to that description.</summary>
    private void BeginClass(int id, string name, Member[] members)
    {
        if (!described.TryAdd(name, id))
        {
            Begin(Record.ClassWithId);
            writer.Write(id);
            writer.Write(described[name]);
            return;
        }

        Begin(Record.SystemClass);
        writer.Write(id);
        writer.Write(name);
        writer.Write(members.Length);
        foreach (var member in members)
            writer.Write(member.Name);
        foreach (var member in members)
            writer.Write((byte)member.Kind);
        foreach (var member in members)
        {
            if (member.ClassName is not null)
                writer.Write(member.ClassName);
            else if (member.Kind is not Kind.ObjectArray)
                writer.Write((byte)((int)member.Kind >> 8));
        }
    }

    private void BeginPrimitive(Kind kind)
    {
        Begin(Record.Primitive);
        writer.Write((byte)((int)kind >> 8));
    }

    private void Begin(Record record) => writer.Write((byte)record);

    private sealed record Member(string Name, Kind Kind, string? ClassName = null);
}
