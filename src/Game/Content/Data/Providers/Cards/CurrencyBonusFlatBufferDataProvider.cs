/*
 * Maps a currency bonus to its row, with its groups as nested tables in slot 2. Properties are set
 * by name, so only the slot numbers tie them to the file.
 */
namespace Vantor;

public sealed class CurrencyBonusFlatBufferDataProvider()
    : FlatBufferDataProvider<CurrencyBonusData>(row =>
        new()
        {
            id = row.Text(0, bonus => bonus.id),
            currencyId = row.Text(1, bonus => bonus.currencyId),
            currencyBonusGroups = row.Tables(2, new CurrencyBonusGroupFlatBufferDataProvider(), bonus =>
                bonus.currencyBonusGroups
            ),
            rarityId = row.Text(3, bonus => bonus.rarityId),
            isActive = row.Bool(4, bonus => bonus.isActive),
            dataName = row.Text(5, bonus => bonus.dataName),
        }
    );
