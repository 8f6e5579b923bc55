/*
 * Maps a payout-time currency reward to slots 0 to 4; secondsOfPayout and fallbackAmount are both
 * doubles, so swapped slots would still compile.
 */
namespace Vantor;

public sealed class VantorDynamicCurrencyRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorDynamicCurrencyRewardData>(row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(1, reward => reward.currencyId),
            row.Double(2, reward => reward.secondsOfPayout),
            row.Double(3, reward => reward.fallbackAmount),
            row.Text(4, reward => reward.dataName)
        )
    );
