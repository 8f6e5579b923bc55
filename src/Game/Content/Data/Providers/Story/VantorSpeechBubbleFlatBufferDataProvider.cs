/*
 * Lays out a speech bubble in a table: the calls follow the constructor's arguments, the numbers
 * give the slots, and slot 1 is skipped.
 */
namespace Vantor;

public sealed class VantorSpeechBubbleFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorSpeechBubbleData>(row =>
        new(
            row.Bool(0, bubble => bubble.active),
            row.Short(2, bubble => bubble.slotIndex),
            row.Byte(3, bubble => bubble.bubbleStyleIndex),
            row.Bool(4, bubble => bubble.tailFlipX),
            row.Byte(5, bubble => bubble.textStyleIndex),
            row.Bool(6, bubble => bubble.offsetBubble)
        )
    );
