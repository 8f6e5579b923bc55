/*
 * Pairs a rarity id with an exchange rate id, both passed by position.
 */
namespace Vantor;

public sealed class PurchaseCardsScalingValueFlatBufferDataProvider()
    : FlatBufferDataProvider<PurchaseCardsScalingValueData>(row =>
        new(row.Text(0, scaling => scaling.rarityId), row.Text(1, scaling => scaling.exchangeRateId))
    );
