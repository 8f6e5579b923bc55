/*
 * Pairs a card's currency id at slot 0 with its weight.
 */
namespace Vantor;

public sealed class PurchasableCardsFlatBufferDataProvider()
    : FlatBufferDataProvider<PurchasableCardsData>(row =>
        new(row.Text(0, card => card.currencyId), row.Int(1, card => card.weight))
    );
