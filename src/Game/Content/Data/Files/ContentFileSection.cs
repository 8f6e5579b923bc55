using Google.FlatBuffers;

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
