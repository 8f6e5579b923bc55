/*
 * Maps story controllers, scenes and frames to numbered fields of file rows; each format is one
 * lambda whose calls pair a slot number with a getter for the value to write. Sequence goes
 * through a kind number, which picks the entry of SequenceKinds that handles the concrete scene
 * class. Kind builds those entries, with shared fields in slots 0 to 3 and extras from slot 4.
 * Frame nests its actions, speech bubble and actors through the private formats. Slot numbers are
 * the file layout, so changing one breaks existing files.
 */
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>Story scenes as they lie in plotpoints files.</summary>
internal static class StoryRows
{
    /// <summary>
    /// Holds the ids of its sequences, not the scenes themselves.
    /// </summary>
    public static readonly RowFormat<PlotpointSequenceControllerData> Controller = new(row => new()
    {
        id = row.Text(0, controller => controller.id),
        sequenceIds = row.Texts(1, controller => controller.sequenceIds),
    });

    // The file numbers the kinds in this order, from 1.
    private static readonly (Type Record, RowFormat<VantorPlotpointSequenceData> Format)[] SequenceKinds =
    [
        Kind<AscensionAvailablePlotpointSequenceData>(),
        Kind<AscensionStartPlotpointSequenceData>(),
        Kind<AutomationAvailablePlotpointSequenceData>((row, scene) =>
            scene.businessId = row.Text(4, scene => scene.businessId)),
        Kind<EpisodeStartPlotpointSequenceData>(),
        Kind<GoalClaimedPlotpointSequenceData>((row, scene) =>
        {
            // Slot 4 is the first one Kind leaves free. Its meaning depends on the kind: a byte
            // here, the businessId text for AutomationAvailable.
            scene.slotIndex = row.Byte(4, scene => scene.slotIndex);
            scene.goalIndex = row.Byte(5, scene => scene.goalIndex);
        }),
        Kind<GoalReadyToClaimPlotpointSequenceData>((row, scene) =>
        {
            // Same slots as GoalClaimed, but a separate entry, because the record class alone
            // decides the number: 5 there, 6 here.
            scene.slotIndex = row.Byte(4, scene => scene.slotIndex);
            scene.goalIndex = row.Byte(5, scene => scene.goalIndex);
        }),
        Kind<ManualTriggerPlotpointSequenceData>(),
        Kind<NumGoalsClaimedPlotpointSequenceData>((row, scene) =>
            scene.numGoals = row.Byte(4, scene => scene.numGoals)),
        Kind<SchemeAvailablePlotpointSequenceData>((row, scene) =>
            scene.businessId = row.Text(4, scene => scene.businessId)),
        Kind<NumMilestoneClaimedPlotpointSequenceData>((row, scene) =>
            scene.numMilestone = row.Byte(4, scene => scene.numMilestone)),
    ];

    /// <summary>A scene behind the number of its kind.</summary>
    public static readonly RowFormat<VantorPlotpointSequenceData> Sequence = new(row =>
    {
        // The getter matches the exact class, not a base class. AscensionStart sits at index 1 and
        // gets number 2; a class missing from the list gives -1 + 1 = 0.
        var kind = (byte)row.Byte(0, scene => Array.FindIndex(SequenceKinds, kind => kind.Record == scene.GetType()) + 1);
        // Number 0 and anything above the length of the list have no format and end in the
        // exception; 2 picks index 1.
        return kind >= 1 && kind <= SequenceKinds.Length
            ? row.Table(1, SequenceKinds[kind - 1].Format, scene => scene)
            : throw new UnknownRowException(
                $"Unable to log deserialized sequence data of type: {(PlotpointSequenceDataBuffer)kind}");
    });

    private static readonly RowFormat<AssetReferencePlotpointAction> FrameAction = new(row => new(
        row.Text(0, action => action.guid),
        row.Text(1, action => action.path),
        row.Text(2, action => action.bundleToCheck)));

    /// <summary>
    /// Slot 1 is skipped, so the slots run one ahead of the argument positions from slotIndex on.
    /// </summary>
    private static readonly RowFormat<VantorSpeechBubbleData> SpeechBubble = new(row => new(
        row.Bool(0, bubble => bubble.active),
        row.Short(2, bubble => bubble.slotIndex),
        row.Byte(3, bubble => bubble.bubbleStyleIndex),
        row.Bool(4, bubble => bubble.tailFlipX),
        row.Byte(5, bubble => bubble.textStyleIndex),
        row.Bool(6, bubble => bubble.offsetBubble)));

    /// <summary>
    /// The constructor takes pupilsPose before handPose, hence slot 7 before slot 6. Both are
    /// texts, so swapping them would still compile.
    /// </summary>
    private static readonly RowFormat<ActorRenderSettings> ActorSettings = new(row => new(
        row.Short(0, actor => actor.slotIndex),
        row.Short(1, actor => actor.sortingOrder),
        row.Bool(2, actor => actor.flipX),
        row.Bool(3, actor => actor.flipY),
        row.Text(4, actor => actor.pose),
        row.Text(5, actor => actor.facePose),
        row.Text(7, actor => actor.pupilsPose),
        row.Text(6, actor => actor.handPose)));

    private static readonly RowFormat<VantorActorData> Actor = new(row => new(
        row.Text(0, actor => actor.characterId),
        row.Table(1, ActorSettings, actor => actor.renderSettings)));

    /// <summary>
    /// Arguments follow the constructor and not the file: sceneId in slot 2 comes before isTVFormat
    /// in slot 1.
    /// </summary>
    public static readonly RowFormat<VantorFrameData> Frame = new(row => new(
        row.Text(0, frame => frame.id),
        row.Text(2, frame => frame.sceneId),
        row.Bool(1, frame => frame.isTVFormat),
        row.Tables(3, FrameAction, frame => frame.plotpointActionRefs),
        row.Table(4, SpeechBubble, frame => frame.speechBubbleData),
        row.Tables(5, Actor, frame => frame.actorDataAssets)));

    private static (Type Record, RowFormat<VantorPlotpointSequenceData> Format) Kind<T>(Action<Row<T>, T>? more = null)
        where T : VantorPlotpointSequenceData, new()
    {
        var format = new RowFormat<T>(row =>
        {
            // The kind says what triggers the scene; the file repeats it.
            row.Enum(1, scene => scene.triggerType, PlotpointTriggerBuffer.EpisodeStart);
            // The scene being built is the outer one; inside each getter, scene means the record
            // whose value is asked for.
            var scene = new T
            {
                id = row.Text(0, scene => scene.id),
                plotpointFormat = row.Byte(2, scene => scene.plotpointFormat),
                frameDataIds = row.Texts(3, scene => scene.frameDataIds),
            };
            // Runs once the shared fields are set, so a kind adds only its own from slot 4 on.
            more?.Invoke(row, scene);
            return scene;
        });
        // As gives formats of different scene classes one common type, so that they fit in one
        // array.
        return (typeof(T), format.As<VantorPlotpointSequenceData>());
    }
}
