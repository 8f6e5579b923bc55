/*
 * Wraps a list of gacha items at slot 0, using the item provider.
 */
namespace Vantor;

public sealed class GachaSlotFlatBufferDataProvider()
    : FlatBufferDataProvider<GachaSlot>(row =>
        new(row.Tables(0, new GachaItemFlatBufferDataProvider(), slot => slot.gachaItems))
    );
