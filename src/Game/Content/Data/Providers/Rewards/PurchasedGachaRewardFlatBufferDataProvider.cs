/*
 * Maps a purchased crate to slots 0 to 7, with its gacha slots nested at 1.
 */
namespace Vantor;

/// <summary>
/// dataName is the second argument but the last slot, after currencyId and amount at 5 and 6.
/// </summary>
public sealed class PurchasedGachaRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<PurchasedGachaRewardData>(row =>
        new(
            row.Text(0, crate => crate.id),
            row.Text(7, crate => crate.dataName),
            row.Tables(1, new GachaSlotFlatBufferDataProvider(), crate => crate.gachaSlots),
            row.Bool(2, crate => crate.isContentSpecific),
            row.Texts(3, crate => crate.highlightedCards),
            row.Texts(4, crate => crate.highlightedCurrencies),
            row.Text(5, crate => crate.currencyId),
            row.Int(6, crate => crate.amount)
        )
    );
