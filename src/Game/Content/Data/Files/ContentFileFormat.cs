using Google.FlatBuffers;

namespace Vantor;

/// <summary>What a kind of content file holds, in the order in which its records are filed.</summary>
internal sealed class ContentFileFormat(params ContentFileSection[] sections)
{
    public IReadOnlyList<ContentFileSection> Sections => sections;

    /// <exception cref="ContentFileException">The bytes are damaged. Nothing of them should be used.</exception>
    public IReadOnlyList<FiledRecord> Read(byte[] bytes)
    {
        var root = new ContentBytes(bytes).Root;
        return [.. sections.SelectMany(section => section.Read(root))];
    }

    public byte[] Write(Func<ContentFileSection, IReadOnlyList<IStaticData>> recordsOf)
    {
        var builder = new FlatBufferBuilder(1024);
        var slots = new List<(int Slot, int Place)>();
        foreach (var section in sections.OrderBy(section => section.Slot))
            if (section.Write(builder, recordsOf(section)) is { } place)
                slots.Add((section.Slot, place));

        builder.StartTable(slots.Count == 0 ? 0 : slots[^1].Slot + 1);
        foreach (var (slot, place) in Enumerable.Reverse(slots))
            builder.AddOffset(slot, place, 0);
        builder.Finish(builder.EndTable());
        return builder.SizedByteArray();
    }
}
