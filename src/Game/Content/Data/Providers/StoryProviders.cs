using Tessaro.Services.Plotpoints;

namespace Vantor;

public sealed class PlotpointSequenceControllerFlatBufferDataProvider()
    : FlatBufferDataProvider<PlotpointSequenceControllerData>(row =>
        new() { id = row.Text(0, controller => controller.id), sequenceIds = row.Texts(1, controller => controller.sequenceIds) }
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

public abstract class PlotpointSequenceFlatBufferDataProvider<T>(Action<Row<T>, T>? more = null)
    : FlatBufferDataProvider<T>(row => Read(row, more))
    where T : VantorPlotpointSequenceData, new()
{
    private static T Read(Row<T> row, Action<Row<T>, T>? more)
    {
        // The kind says what triggers the scene; the file repeats it.
        row.Enum(1, scene => scene.triggerType, PlotpointTriggerBuffer.EpisodeStart);
        var scene = new T
        {
            id = row.Text(0, scene => scene.id),
            plotpointFormat = row.Byte(2, scene => scene.plotpointFormat),
            frameDataIds = row.Texts(3, scene => scene.frameDataIds),
        };
        more?.Invoke(row, scene);
        return scene;
    }
}

public sealed class AscensionAvailablePlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<AscensionAvailablePlotpointSequenceData>;

public sealed class AscensionStartPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<AscensionStartPlotpointSequenceData>;

public sealed class AutomationAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<AutomationAvailablePlotpointSequenceData>(
        (row, scene) => scene.businessId = row.Text(4, scene => scene.businessId)
    );

public sealed class EpisodeStartPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<EpisodeStartPlotpointSequenceData>;

public sealed class GoalClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<GoalClaimedPlotpointSequenceData>(
        (row, scene) =>
        {
            scene.slotIndex = row.Byte(4, scene => scene.slotIndex);
            scene.goalIndex = row.Byte(5, scene => scene.goalIndex);
        }
    );

public sealed class GoalReadyToClaimPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<GoalReadyToClaimPlotpointSequenceData>(
        (row, scene) =>
        {
            scene.slotIndex = row.Byte(4, scene => scene.slotIndex);
            scene.goalIndex = row.Byte(5, scene => scene.goalIndex);
        }
    );

public sealed class ManualTriggerPlotpointSequenceFlatBufferDataProvider
    : PlotpointSequenceFlatBufferDataProvider<ManualTriggerPlotpointSequenceData>;

public sealed class NumGoalsClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumGoalsClaimedPlotpointSequenceData>(
        (row, scene) => scene.numGoals = row.Byte(4, scene => scene.numGoals)
    );

public sealed class SchemeAvailablePlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<SchemeAvailablePlotpointSequenceData>(
        (row, scene) => scene.businessId = row.Text(4, scene => scene.businessId)
    );

public sealed class NumMilestoneClaimedPlotpointSequenceFlatBufferDataProvider()
    : PlotpointSequenceFlatBufferDataProvider<NumMilestoneClaimedPlotpointSequenceData>(
        (row, scene) => scene.numMilestone = row.Byte(4, scene => scene.numMilestone)
    );

public sealed class AssetReferencePlotpointActionFlatBufferDataProvider()
    : FlatBufferDataProvider<AssetReferencePlotpointAction>(row =>
        new(row.Text(0, action => action.guid), row.Text(1, action => action.path), row.Text(2, action => action.bundleToCheck))
    );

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
