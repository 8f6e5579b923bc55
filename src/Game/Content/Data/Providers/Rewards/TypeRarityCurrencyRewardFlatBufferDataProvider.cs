/*
 * Maps a currency reward chosen by rarity and currency type to slots 0 to 5; the second argument,
 * dataName, uses the last slot.
 */
namespace Vantor;

public sealed class TypeRarityCurrencyRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<TypeRarityCurrencyRewardData>(row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(5, reward => reward.dataName),
            row.Text(1, reward => reward.rarityId),
            row.Double(2, reward => reward.min),
            row.Double(3, reward => reward.max),
            row.Enum(4, reward => reward.currencyType, VantorCurrencyTypeBuffer.Scheme)
        )
    );
