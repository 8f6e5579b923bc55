using System.Runtime.CompilerServices;
using Google.FlatBuffers;

namespace Vantor;

/// <summary>One table of a content file: its values and, elsewhere in the file, the list of where they lie.</summary>
internal readonly record struct ContentTable(ContentBytes? Bytes, int Position, int Size, int Layout, int LayoutSize)
{
    /// <summary>Stands for a table that the file leaves out.</summary>
    public static ContentTable Absent => default;

    /// <summary>What one of the schema's own accessors has found.</summary>
    public static ContentTable Of<TTable>(TTable table)
        where TTable : struct, IFlatbufferObject
    {
        var place = Unsafe.BitCast<TTable, Table>(table); // it holds nothing else, but hides it
        return new ContentBytes(place.bb.ToArraySegment(0, 0).Array!).TableOf(place.bb_pos);
    }

    /// <summary>The id of a record, which always has the first slot.</summary>
    public string Id => Text(0);

    /// <summary>Finds the value of a slot. False when the file leaves it out.</summary>
    public bool Has(int slot, int size, out int position)
    {
        position = 0;
        var entry = 4 + 2 * slot;
        if (Bytes is null || entry + 2 > LayoutSize)
            return false;

        var offset = Bytes.UShort(Layout + entry);
        if (offset == 0)
            return false;
        if (offset + size > Size)
            throw new ContentFileException($"The table at byte {Position} ends before its slot {slot}");

        position = Position + offset;
        return true;
    }

    public string Text(int slot) => Has(slot, 4, out var at) ? Bytes!.Text(at) : "";

    public ContentTable? Table(int slot) => Has(slot, 4, out var at) ? Bytes!.TableAt(at) : null;

    public ContentTable[] Tables(int slot)
    {
        var bytes = Bytes;
        return Vector(slot, 4, at => bytes!.TableAt(at));
    }

    public TElement[] Vector<TElement>(int slot, int size, Func<int, TElement> read)
    {
        if (!Has(slot, 4, out var at))
            return [];

        var first = Bytes!.Vector(at, size, out var length);
        return FlatBufferUtilities.CreateArray(length, i => read(first + i * size));
    }
}
