/*
 * Maps an exchange rate: id, modifier as double, and data name last.
 */
namespace Vantor;

public sealed class VantorExchangeRateFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorExchangeRateData>(row =>
        new(row.Text(0, rate => rate.id), row.Double(1, rate => rate.modifier), row.Text(2, rate => rate.dataName))
    );
