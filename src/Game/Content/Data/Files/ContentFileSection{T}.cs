using Google.FlatBuffers;
using Tessaro.Engine;

namespace Vantor;

internal abstract class ContentFileSection<T>(int slot, FlatBufferDataProvider<T> provider) : ContentFileSection(slot)
    where T : class, IStaticData
{
    protected FlatBufferDataProvider<T> Provider => provider;

    // An abstract class stands for all its kinds. Any other has rows of its own, and so have the classes derived from it.
    public override bool Takes(IStaticData record) => typeof(T).IsAbstract ? record is T : record.GetType() == typeof(T);

    /// <summary>A record that refuses its values is left out, and its neighbours load.</summary>
    protected FiledRecord[] ReadRow(ContentTable row)
    {
        try
        {
            var record = provider.ReadData(row);
            if (record.id.Length > 0)
                return [new FiledRecord<T>(record)];

            Log.Error($"A {typeof(T).Name} has no id and is left out");
        }
        catch (UnknownRowException unknown)
        {
            Log.Warning(unknown.Message);
        }
        catch (Exception refused) when (refused is not ContentFileException)
        {
            Log.Error($"{typeof(T).Name} {row.Id} is left out: {refused.Message}");
        }

        return [];
    }
}

/// <summary>What a slot of a content file's root holds.</summary>
internal abstract class ContentFileSection(int slot)
{
    public int Slot => slot;

    /// <summary>Whether the slot holds one record alone.</summary>
    public abstract bool IsSingle { get; }

    public abstract bool Takes(IStaticData record);

    public abstract IEnumerable<FiledRecord> Read(ContentTable root);

    /// <returns>The place of the slot's value in the builder; null leaves the slot out.</returns>
    public abstract int? Write(FlatBufferBuilder builder, IReadOnlyList<IStaticData> records);
}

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
