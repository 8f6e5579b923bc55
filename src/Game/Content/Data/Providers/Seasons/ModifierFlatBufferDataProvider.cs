/*
 * Maps a modifier to slots 0 to 4, carrying both affectAll and modifiableId without choosing
 * between them, and its amounts as a list.
 */
namespace Vantor;

public sealed class ModifierFlatBufferDataProvider()
    : FlatBufferDataProvider<ModifierData>(row =>
        new(
            row.Bool(0, modifier => modifier.affectAll),
            row.Text(1, modifier => modifier.modifiableId),
            row.Text(2, modifier => modifier.modifierCategory),
            row.Enum(3, modifier => modifier.modifierType, ModifierTypeBuffer.Additive),
            row.Doubles(4, modifier => modifier.amounts)
        )
    );
