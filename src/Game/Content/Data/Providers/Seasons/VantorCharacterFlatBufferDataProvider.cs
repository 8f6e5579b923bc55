/*
 * Maps a character to slots 0, 2, 3, 4 and 8; the numbers skip on purpose of the layout, so
 * closing the gaps would address other fields.
 */
namespace Vantor;

public sealed class VantorCharacterFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorCharacterData>(row =>
        new()
        {
            id = row.Text(0, character => character.id),
            isActive = row.Bool(2, character => character.isActive),
            isContentSpecific = row.Bool(3, character => character.isContentSpecific),
            dataName = row.Text(4, character => character.dataName),
            assetName = row.Text(8, character => character.assetName),
        }
    );
