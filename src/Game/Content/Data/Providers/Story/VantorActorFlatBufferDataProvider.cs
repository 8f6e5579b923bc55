/*
 * Reads an actor as a character id plus nested render settings, handled by their own provider.
 */
namespace Vantor;

public sealed class VantorActorFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorActorData>(row =>
        new(
            row.Text(0, actor => actor.characterId),
            row.Table(1, new ActorRenderSettingsFlatBufferDataProvider(), actor => actor.renderSettings)
        )
    );
