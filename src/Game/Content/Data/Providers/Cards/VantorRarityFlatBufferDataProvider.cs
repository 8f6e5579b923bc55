/*
 * Maps a rarity; slot 2 is skipped, so assetName sits at 3.
 */
namespace Vantor;

public sealed class VantorRarityFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorRarityData>(row =>
        new(row.Text(0, rarity => rarity.id), row.Text(1, rarity => rarity.dataName), row.Text(3, rarity => rarity.assetName))
    );
