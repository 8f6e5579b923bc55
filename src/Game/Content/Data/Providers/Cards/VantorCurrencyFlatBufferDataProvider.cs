/*
 * Maps a card to its row, including upgrade levels and modifiers as nested tables in slots 7 and
 * 8.
 */
namespace Vantor;

/// <summary>
/// Slots 10 to 12 are not touched: analyticCurrencyType follows dataName in the list but sits at
/// 13, not 10. Each Enum call also names a member of the matching buffer enum, so a new enum field
/// needs one too.
/// </summary>
public sealed class VantorCurrencyFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorCurrencyData>(row =>
        new()
        {
            id = row.Text(0, card => card.id),
            rarityId = row.Text(1, card => card.rarityId),
            lootValue = row.Double(2, card => card.lootValue),
            isActive = row.Bool(3, card => card.isActive),
            isContentSpecific = row.Bool(4, card => card.isContentSpecific),
            character = row.Enum(5, card => card.character, VantorCharacterBuffer.None),
            currencyType = row.Enum(6, card => card.currencyType, VantorCurrencyTypeBuffer.Scheme),
            upgradeLevelDatas = row.Tables(7, new UpgradeLevelFlatBufferDataProvider(), card => card.upgradeLevelDatas),
            modifierDatas = row.Tables(8, new ModifierFlatBufferDataProvider(), card => card.modifierDatas),
            dataName = row.Text(9, card => card.dataName),
            analyticCurrencyType = row.Enum(13, card => card.analyticCurrencyType, AnalyticCurrencyTypeBuffer.Cards),
            assetName = row.Text(14, card => card.assetName),
            associatedCharacterId = row.Text(15, card => card.associatedCharacterId),
        }
    );
