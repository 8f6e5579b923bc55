/*
 * Maps a plain gacha crate to slots 0 to 5, nesting its gacha slots at 1; dataName is the second
 * argument but uses slot 5.
 */
namespace Vantor;

public sealed class VantorGachaRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorGachaRewardData>(row =>
        new(
            row.Text(0, crate => crate.id),
            row.Text(5, crate => crate.dataName),
            row.Tables(1, new GachaSlotFlatBufferDataProvider(), crate => crate.gachaSlots),
            row.Bool(2, crate => crate.isContentSpecific),
            row.Texts(3, crate => crate.highlightedCards),
            row.Texts(4, crate => crate.highlightedCurrencies)
        )
    );
