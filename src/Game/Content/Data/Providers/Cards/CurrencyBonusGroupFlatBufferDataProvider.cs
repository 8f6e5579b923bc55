/*
 * Maps one bonus group: required power in slot 0, amount in slot 1.
 */
namespace Vantor;

public sealed class CurrencyBonusGroupFlatBufferDataProvider()
    : FlatBufferDataProvider<CurrencyBonusGroup>(row =>
        new(row.Double(0, group => group.currencyBonusPowerRequired), row.Double(1, group => group.amount))
    );
