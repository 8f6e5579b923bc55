/*
 * Pairs a currency id at slot 0 with its amount at slot 1.
 */
namespace Vantor;

public sealed class CurrencyAmountFlatBufferDataProvider()
    : FlatBufferDataProvider<CurrencyAmount>(row =>
        new(row.Text(0, amount => amount.currencyId), row.Double(1, amount => amount.currencyAmount))
    );
