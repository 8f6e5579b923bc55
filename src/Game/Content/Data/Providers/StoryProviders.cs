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

public sealed class AscensionAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AscensionAvailablePlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );

public sealed class AscensionStartPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AscensionStartPlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );

public sealed class AssetReferencePlotpointActionFlatBufferDataProvider()
    : FlatBufferDataProvider<AssetReferencePlotpointAction>(row =>
        new(row.Text(0, action => action.guid), row.Text(1, action => action.path), row.Text(2, action => action.bundleToCheck))
    );

public sealed class AutomationAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AutomationAvailablePlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Text(4, scene => scene.businessId))
    );

public sealed class EpisodeStartPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<EpisodeStartPlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );

public sealed class GoalClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<GoalClaimedPlotpointSequenceData>(
        (row, id, format, frames) =>
            new(id, format, frames, row.Byte(4, scene => scene.slotIndex), row.Byte(5, scene => scene.goalIndex))
    );

public sealed class GoalReadyToClaimPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<GoalReadyToClaimPlotpointSequenceData>(
        (row, id, format, frames) =>
            new(id, format, frames, row.Byte(4, scene => scene.slotIndex), row.Byte(5, scene => scene.goalIndex))
    );

public sealed class ManualTriggerPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<ManualTriggerPlotpointSequenceData>(
        (_, id, format, frames) => new(id, format, frames)
    );

public sealed class NumGoalsClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumGoalsClaimedPlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Byte(4, scene => scene.numGoals))
    );

public sealed class NumMilestoneClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumMilestoneClaimedPlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Byte(4, scene => scene.numMilestone))
    );

public sealed class PlotpointSequenceControllerFlatBufferDataProvider()
    : FlatBufferDataProvider<PlotpointSequenceControllerData>(row =>
        new(row.Text(0, controller => controller.id), row.Texts(1, controller => controller.sequenceIds))
    );

public abstract class PlotpointSequenceFlatBufferDataProvider<T>(Func<Row<T>, string, int, string[], T> create)
    : FlatBufferDataProvider<T>(row =>
    {
        // The kind says what triggers the scene; the file repeats it.
        row.Enum(1, scene => scene.triggerType, PlotpointTriggerBuffer.EpisodeStart);
        return create(
            row,
            row.Text(0, scene => scene.id),
            row.Byte(2, scene => scene.plotpointFormat),
            row.Texts(3, scene => scene.frameDataIds)
        );
    })
    where T : VantorPlotpointSequenceData;

public sealed class SchemeAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<SchemeAvailablePlotpointSequenceData>(
        (row, id, format, frames) => new(id, format, frames, row.Text(4, scene => scene.businessId))
    );

public sealed class VantorActorFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorActorData>(row =>
        new(
            row.Text(0, actor => actor.characterId),
            row.Table(1, new ActorRenderSettingsFlatBufferDataProvider(), actor => actor.renderSettings)
        )
    );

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

/// <summary>A scene behind the number of its kind.</summary>
public sealed class VantorPlotpointSequenceFlatBufferDataProvider() : FlatBufferDataProvider<VantorPlotpointSequenceData>(Read)
{
    // The file numbers the kinds in this order, from 1.
    private static readonly (Type Record, FlatBufferDataProvider<VantorPlotpointSequenceData> Provider)[] Kinds =
    [
        Kind(new AscensionAvailablePlotpointSequenceFlatBufferDataProvider()),
        Kind(new AscensionStartPlotpointSequenceFlatBufferDataProvider()),
        Kind(new AutomationAvailablePlotpointSequenceFlatBufferDataProvider()),
        Kind(new EpisodeStartPlotpointSequenceFlatBufferDataProvider()),
        Kind(new GoalClaimedPlotpointSequenceFlatBufferDataProvider()),
        Kind(new GoalReadyToClaimPlotpointSequenceFlatBufferDataProvider()),
        Kind(new ManualTriggerPlotpointSequenceFlatBufferDataProvider()),
        Kind(new NumGoalsClaimedPlotpointSequenceFlatBufferDataProvider()),
        Kind(new SchemeAvailablePlotpointSequenceFlatBufferDataProvider()),
        Kind(new NumMilestoneClaimedPlotpointSequenceFlatBufferDataProvider()),
    ];

    private static (Type, FlatBufferDataProvider<VantorPlotpointSequenceData>) Kind<T>(FlatBufferDataProvider<T> provider)
        where T : VantorPlotpointSequenceData => (typeof(T), provider.As<VantorPlotpointSequenceData>());

    private static VantorPlotpointSequenceData Read(Row<VantorPlotpointSequenceData> row)
    {
        var kind = (byte)row.Byte(0, scene => Array.FindIndex(Kinds, kind => kind.Record == scene.GetType()) + 1);
        return kind >= 1 && kind <= Kinds.Length
            ? row.Table(1, Kinds[kind - 1].Provider, scene => scene)
            : throw new UnknownRowException(
                $"Unable to log deserialized sequence data of type: {(PlotpointSequenceDataBuffer)kind}"
            );
    }
}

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
