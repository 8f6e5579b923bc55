/*
 * Reads and writes a slot that holds one table at most. When there is no record, both directions
 * go through CheckOptional, which throws for a required section.
 */
using Google.FlatBuffers;

namespace Vantor;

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

        // Null, for a slot left out, is returned only when the section is optional.
        CheckOptional();
        return null;
    }

    private void CheckOptional()
    {
        if (isRequired)
            throw new ContentFileException($"The file lacks its {typeof(T).Name}");
    }
}
