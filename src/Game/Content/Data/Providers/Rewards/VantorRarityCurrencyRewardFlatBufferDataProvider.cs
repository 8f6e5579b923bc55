/*
 * Maps a rarity-based currency reward to slots 0 to 4, with argument and slot order the same and
 * dataName last.
 */
namespace Vantor;

public sealed class VantorRarityCurrencyRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorRarityCurrencyRewardData>(row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(1, reward => reward.rarityId),
            row.Double(2, reward => reward.min),
            row.Double(3, reward => reward.max),
            row.Text(4, reward => reward.dataName)
        )
    );
