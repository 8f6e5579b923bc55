using Google.FlatBuffers;

namespace Vantor;

internal sealed class RecordSection<T>(int slot, RowFormat<T> format, bool isRequired) : ContentFileSection<T>(slot, format)
    where T : class, IStaticData
{
    public override bool IsSingle => true;

    public override IEnumerable<FiledRecord> Read(ContentTable root)
    {
        if (root.Table(Slot) is { } row) return ReadRow(row);

        CheckOptional();
        return [];
    }

    public override int? Write(FlatBufferBuilder builder, IReadOnlyList<IStaticData> records)
    {
        if (records.Count > 0) return Format.Write(builder, (T)records[0]);

        CheckOptional();
        return null;
    }

    private void CheckOptional()
    {
        if (isRequired) throw new ContentFileException($"The file lacks its {typeof(T).Name}");
    }
}
