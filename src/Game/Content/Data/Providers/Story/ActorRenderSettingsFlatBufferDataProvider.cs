/*
 * Reads how an actor is drawn: slot, sorting, flips and poses. The constructor takes pupilsPose
 * before handPose, so slot 7 is read before slot 6; both are text, so a swap would compile.
 */
using Tessaro.Services.Plotpoints;

namespace Vantor;

public sealed class ActorRenderSettingsFlatBufferDataProvider()
    : FlatBufferDataProvider<ActorRenderSettings>(row =>
        new(
            row.Short(0, actor => actor.slotIndex),
            row.Short(1, actor => actor.sortingOrder),
            row.Bool(2, actor => actor.flipX),
            row.Bool(3, actor => actor.flipY),
            row.Text(4, actor => actor.pose),
            row.Text(5, actor => actor.facePose),
            row.Text(7, actor => actor.pupilsPose),
            row.Text(6, actor => actor.handPose)
        )
    );
