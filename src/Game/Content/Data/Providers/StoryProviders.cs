/*
 * Maps the story's records, from scenes down to frames, actors and speech bubbles, to numbered
 * slots of FlatBuffers tables. The lambdas run both ways: over a reader they build the record,
 * over a writer they name the fields to store, so a field left out of them is lost both ways.
 * Arguments follow the record's constructor, while the slot numbers alone fix the place in the
 * file. A scene can stand in a wrapper row, whose kind number picks the provider for the table
 * beside it.
 */
using Google.FlatBuffers;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>
/// The constructor takes the pupils before the hand, so slot 7 is asked for before slot 6. Both are
/// texts, so a swap of the two would compile and mix up the poses unnoticed.
/// </summary>
public sealed class ActorRenderSettingsFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<ActorRenderSettings, ActorRenderSettingsBuffer>(builder, row =>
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

/// <summary>
/// Adds no slots to the four that the shared base handles, so the row itself is ignored.
/// </summary>
public sealed class AscensionAvailablePlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<
        AscensionAvailablePlotpointSequenceData,
        AscensionAvailablePlotpointSequenceDataBuffer
    >(builder, (_, id, format, frames) => new(id, format, frames));

public sealed class AscensionStartPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<AscensionStartPlotpointSequenceData, AscensionStartPlotpointSequenceDataBuffer>(
        builder,
        (_, id, format, frames) => new(id, format, frames)
    );

public sealed class AssetReferencePlotpointActionFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<AssetReferencePlotpointAction, AssetReferenceBuffer>(builder, row =>
        new(row.Text(0, action => action.guid), row.Text(1, action => action.path), row.Text(2, action => action.bundleToCheck))
    );

/// <summary>
/// Slots 0 to 3 belong to the shared base, so the fields of a single kind start at slot 4.
/// </summary>
public sealed class AutomationAvailablePlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<
        AutomationAvailablePlotpointSequenceData,
        AutomationAvailablePlotpointSequenceDataBuffer
    >(builder, (row, id, format, frames) => new(id, format, frames, row.Text(4, scene => scene.businessId)));

public sealed class EpisodeStartPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<EpisodeStartPlotpointSequenceData, EpisodeStartPlotpointSequenceDataBuffer>(
        builder,
        (_, id, format, frames) => new(id, format, frames)
    );

/// <summary>
/// Both indices are stored as signed bytes: writing one outside -128 to 127 throws, and a missing
/// one reads as 0.
/// </summary>
public sealed class GoalClaimedPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<GoalClaimedPlotpointSequenceData, GoalClaimedPlotpointSequenceDataBuffer>(
        builder,
        (row, id, format, frames) =>
            new(id, format, frames, row.Byte(4, scene => scene.slotIndex), row.Byte(5, scene => scene.goalIndex))
    );

public sealed class GoalReadyToClaimPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<GoalReadyToClaimPlotpointSequenceData, GoalReadyToClaimPlotpointSequenceDataBuffer>(
        builder,
        (row, id, format, frames) =>
            new(id, format, frames, row.Byte(4, scene => scene.slotIndex), row.Byte(5, scene => scene.goalIndex))
    );

public sealed class ManualTriggerPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<ManualTriggerPlotpointSequenceData, ManualTriggerPlotpointSequenceDataBuffer>(
        builder,
        (_, id, format, frames) => new(id, format, frames)
    );

public sealed class NumGoalsClaimedPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<NumGoalsClaimedPlotpointSequenceData, NumGoalsClaimedPlotpointSequenceDataBuffer>(
        builder,
        (row, id, format, frames) => new(id, format, frames, row.Byte(4, scene => scene.numGoals))
    );

public sealed class NumMilestoneClaimedPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<
        NumMilestoneClaimedPlotpointSequenceData,
        NumMilestoneClaimedPlotpointSequenceDataBuffer
    >(builder, (row, id, format, frames) => new(id, format, frames, row.Byte(4, scene => scene.numMilestone)));

/// <summary>
/// Holds only the ids of its sequences, not the scenes themselves. A missing list reads as an empty
/// array.
/// </summary>
public sealed class PlotpointSequenceControllerFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PlotpointSequenceControllerData, PlotpointSequenceControllerDataBuffer>(builder, row =>
        new(row.Text(0, controller => controller.id), row.Texts(1, controller => controller.sequenceIds))
    );

/// <summary>
/// Handles slots 0 to 3, which the scene kinds share, and leaves the rest to the create function.
/// The trigger's value is dropped here because the record's type implies it, but the call has to
/// stay: without it a writer would not store slot 1. EpisodeStart is what a missing trigger stands
/// for, so that value takes no room in the file.
/// </summary>
public abstract class PlotpointSequenceFlatBufferDataProvider<T, TTable>(
    FlatBufferBuilder? builder,
    Func<Row<T>, string, int, string[], T> create
) : FlatBufferDataProvider<T, TTable>(builder, row =>
    {
        // The kind says what triggers the scene; the file repeats it.
        row.Enum(1, scene => scene.triggerType, PlotpointTriggerBuffer.EpisodeStart);
        /// <summary>
        /// Runs when writing too, though the new record is then thrown away: only by calling create
        /// does the writer hear of the slots from 4 up.
        /// </summary>
        return create(
            row,
            row.Text(0, scene => scene.id),
            row.Byte(2, scene => scene.plotpointFormat),
            row.Texts(3, scene => scene.frameDataIds)
        );
    })
    where T : VantorPlotpointSequenceData
    where TTable : struct, IFlatbufferObject;

public sealed class SchemeAvailablePlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : PlotpointSequenceFlatBufferDataProvider<SchemeAvailablePlotpointSequenceData, SchemeAvailablePlotpointSequenceDataBuffer>(
        builder,
        (row, id, format, frames) => new(id, format, frames, row.Text(4, scene => scene.businessId))
    );

/// <summary>
/// The inner provider gets no builder because the row writer hands it its own. Where the settings
/// are missing, they read as a record of zeros and empty texts, not as null.
/// </summary>
public sealed class VantorActorFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorActorData, VantorActorDataBuffer>(builder, row =>
        new(
            row.Text(0, actor => actor.characterId),
            row.Table(1, new ActorRenderSettingsFlatBufferDataProvider(), actor => actor.renderSettings)
        )
    );

/// <summary>
/// Nests three levels deep: a frame holds actors, and each actor its render settings. Slot 2 is
/// asked for before slot 1 to suit the constructor. Missing lists read as empty arrays, and a
/// missing speech bubble as one that is inactive.
/// </summary>
public class VantorFrameFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorFrameData, VantorFrameDataBuffer>(builder, row =>
        new(
            row.Text(0, frame => frame.id),
            row.Text(2, frame => frame.sceneId),
            row.Bool(1, frame => frame.isTVFormat),
            row.Tables(3, new AssetReferencePlotpointActionFlatBufferDataProvider(), frame => frame.plotpointActionRefs),
            row.Table(4, new VantorSpeechBubbleFlatBufferDataProvider(), frame => frame.speechBubbleData),
            row.Tables(5, new VantorActorFlatBufferDataProvider(), frame => frame.actorDataAssets)
        )
    );

/// <summary>The one that reads the frames of a season's story.</summary>
public sealed class VantorFrameExtendedFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : VantorFrameFlatBufferDataProvider(builder);

/// <summary>A scene behind the number of its kind.</summary>
public sealed class VantorPlotpointSequenceFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorPlotpointSequenceData, PlotpointSequenceDataWrapperBuffer>(builder, Read)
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

    /// <summary>
    /// Pairs the exact record type, by which writing finds the kind, with a provider recast to the
    /// common base, so that all kinds fit into one array.
    /// </summary>
    private static (Type, FlatBufferDataProvider<VantorPlotpointSequenceData>) Kind<T>(FlatBufferDataProvider<T> provider)
        where T : VantorPlotpointSequenceData => (typeof(T), provider.As<VantorPlotpointSequenceData>());

    /// <summary>
    /// Serves both directions. Writing finds the record's type in the list and stores its index
    /// plus 1: an episode start is at index 3, so it gets 4. A type that isn't listed gives -1 + 1
    /// = 0, as does a missing number when reading, and 0 is refused below. The match is on the
    /// exact type, so a subclass of a listed record doesn't count.
    /// </summary>
    private static VantorPlotpointSequenceData Read(Row<VantorPlotpointSequenceData> row)
    {
        var kind = (byte)row.Byte(0, scene => Array.FindIndex(Kinds, kind => kind.Record == scene.GetType()) + 1);
        // The list has ten entries, so 1 to 10 pass and 4 leads to Kinds[3]. The check must come
        // before the indexing, since the number may come from the file. The scene is passed on
        // whole because the wrapper has no record of its own.
        return kind >= 1 && kind <= Kinds.Length
            ? row.Table(1, Kinds[kind - 1].Provider, scene => scene)
            : throw new UnknownRowException(
                $"Unable to log deserialized sequence data of type: {(PlotpointSequenceDataBuffer)kind}"
            );
    }
}

/// <summary>
/// Slot 1 is never asked for: reading ignores what lies there, and writing leaves its entry empty.
/// The later slots must keep their numbers all the same.
/// </summary>
public sealed class VantorSpeechBubbleFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorSpeechBubbleData, VantorSpeechBubbleDataBuffer>(builder, row =>
        new(
            row.Bool(0, bubble => bubble.active),
            row.Short(2, bubble => bubble.slotIndex),
            row.Byte(3, bubble => bubble.bubbleStyleIndex),
            row.Bool(4, bubble => bubble.tailFlipX),
            row.Byte(5, bubble => bubble.textStyleIndex),
            row.Bool(6, bubble => bubble.offsetBubble)
        )
    );
