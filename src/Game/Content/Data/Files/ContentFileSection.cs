using Google.FlatBuffers;
using Tessaro.Engine;

namespace Vantor;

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
        catch (Exception refused) when (refused is not (ContentFileException or OutOfMemoryException))
        {
            Log.Error($"{typeof(T).Name} {row.Id} is left out: {refused.Message}");
        }

        return [];
    }
}

internal sealed class RecordsSection<T>(int slot, FlatBufferDataProvider<T> provider) : ContentFileSection<T>(slot, provider)
    where T : class, IStaticData
{
    public override bool IsSingle => false;

    public override IEnumerable<FiledRecord> Read(ContentTable root) => root.Tables(Slot).SelectMany(ReadRow);

    public override int? Write(FlatBufferBuilder builder, IReadOnlyList<IStaticData> records)
    {
        if (records.Count == 0)
            return null;

        var rows = records.Select(record => Provider.WriteData(builder, (T)record)).ToArray();
        builder.StartVector(4, rows.Length, 4);
        foreach (var row in rows.Reverse())
            builder.AddOffset(row);
        return builder.EndVector().Value;
    }
}

internal sealed class RecordSection<T>(int slot, FlatBufferDataProvider<T> provider, bool isRequired)
    : ContentFileSection<T>(slot, provider)
    where T : class, IStaticData
{
    public override bool IsSingle => true;

    public override IEnumerable<FiledRecord> Read(ContentTable root)
    {
        var records = root.Table(Slot) is { } row ? ReadRow(row) : [];
        if (records.Length == 0)
            CheckOptional();
        return records;
    }

    public override int? Write(FlatBufferBuilder builder, IReadOnlyList<IStaticData> records)
    {
        if (records.Count > 0)
            return Provider.WriteData(builder, (T)records[0]);

        CheckOptional();
        return null;
    }

    private void CheckOptional()
    {
        if (isRequired)
            throw new ContentFileException($"The file lacks its {typeof(T).Name}");
    }
}
