/*
 * Reads a story frame and delegates its nested action references, speech bubble and actors to
 * their providers. The constructor takes sceneId before isTVFormat, so slot 2 is read before slot
 * 1.
 */
namespace Vantor;

public sealed class VantorFrameFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorFrameData>(row =>
        new(
            row.Text(0, frame => frame.id),
            row.Text(2, frame => frame.sceneId),
            row.Bool(1, frame => frame.isTVFormat),
            row.Tables(3, new AssetReferencePlotpointActionFlatBufferDataProvider(), frame => frame.plotpointActionRefs),
            row.Table(4, new VantorSpeechBubbleFlatBufferDataProvider(), frame => frame.speechBubbleData),
            row.Tables(5, new VantorActorFlatBufferDataProvider(), frame => frame.actorDataAssets)
        )
    );
