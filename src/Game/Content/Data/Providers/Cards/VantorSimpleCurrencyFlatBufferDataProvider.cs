/*
 * Maps a currency that has no character, upgrades or modifiers to its row.
 */
namespace Vantor;

/// <summary>
/// Slots 6 to 8 are not touched, so the last two fields stay at 9 and 10; numbering them on from
/// dataName would read other fields.
/// </summary>
public sealed class VantorSimpleCurrencyFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorSimpleCurrencyData>(row =>
        new()
        {
            id = row.Text(0, currency => currency.id),
            rarityId = row.Text(1, currency => currency.rarityId),
            lootValue = row.Double(2, currency => currency.lootValue),
            isActive = row.Bool(3, currency => currency.isActive),
            isContentSpecific = row.Bool(4, currency => currency.isContentSpecific),
            dataName = row.Text(5, currency => currency.dataName),
            analyticCurrencyType = row.Enum(9, currency => currency.analyticCurrencyType, AnalyticCurrencyTypeBuffer.Cash),
            assetName = row.Text(10, currency => currency.assetName),
        }
    );
