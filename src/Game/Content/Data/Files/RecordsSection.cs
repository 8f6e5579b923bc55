/*
 * Reads and writes a slot that holds a vector of tables, one for each record.
 */
using Google.FlatBuffers;

namespace Vantor;

internal sealed class RecordsSection<T>(int slot, FlatBufferDataProvider<T> provider) : ContentFileSection<T>(slot, provider)
    where T : class, IStaticData
{
    public override bool IsSingle => false;

    public override IEnumerable<FiledRecord> Read(ContentTable root) => root.Tables(Slot).SelectMany(ReadRow);

    public override int? Write(FlatBufferBuilder builder, IReadOnlyList<IStaticData> records)
    {
        if (records.Count == 0)
            return null;

        // A table can't be started inside an open vector, so ToArray finishes all rows before
        // StartVector.
        var rows = records.Select(record => Provider.WriteData(builder, (T)record)).ToArray();
        builder.StartVector(4, rows.Length, 4);
        // The builder fills a vector from its end, so adding in reverse keeps the records' order.
        foreach (var row in rows.Reverse())
            builder.AddOffset(row);
        return builder.EndVector().Value;
    }
}
