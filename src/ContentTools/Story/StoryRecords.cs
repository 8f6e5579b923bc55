using System.Globalization;
using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor.ContentTools;

/// <summary>Turns written scenes into the records that the game plays.</summary>
public sealed class StoryRecords(IDataManager records)
{
    /// <summary>Below the asset folder. What happens on a picture stands here, in the files that the picture names.</summary>
    internal const string Actions = "_Global/Story/Actions/";

    private const string TitleCard = "EpisodeTitle";
    private const string FirstTitleCard = "EpisodeTitleEp1";
    private const int RightPlace = 2;

    /// <summary>The bubble style of a tutorial that has its tail below.</summary>
    private const int RaisedBubble = 1;

    /// <summary>Files the scenes of every season under its controller.</summary>
    public void Add(IEnumerable<StoryScene> scenes)
    {
        foreach (var season in scenes.GroupBy(scene => scene.EpisodeId))
        {
            var controllerId = records.GetData<EpisodeData>(season.Key).plotpointSequenceControllerId;
            records.AddData(
                controllerId,
                new PlotpointSequenceControllerData { id = controllerId, sequenceIds = [.. season.Select(scene => scene.Id)] }
            );
            foreach (var scene in season)
                Add(scene);
        }
    }

    internal static string[] BackgroundsOf(StoryScene scene) =>
        scene.IsTutorial ? []
        : HasTitle(scene) ? [TitleOf(scene).sceneId, scene.Background]
        : [scene.Background];

    private static bool HasTitle(StoryScene scene) => scene.Trigger == nameof(PlotpointTrigger.EpisodeStart) && !scene.IsTutorial;

    private void Add(StoryScene scene)
    {
        var frames = FramesOf(scene).ToList();
        foreach (var frame in frames)
            records.AddData(frame.id, frame);

        var sequence = SequenceOf(scene);
        sequence.plotpointFormat = (int)(scene.IsTutorial ? PlotpointSequenceFormat.FTUE : PlotpointSequenceFormat.Scene);
        sequence.frameDataIds = [.. frames.Select(frame => frame.id)];
        records.AddData(sequence.id, sequence);
    }

    private static VantorPlotpointSequenceData SequenceOf(StoryScene scene)
    {
        var words = scene.Trigger.Split(' ');
        int Number(int position) => int.Parse(words[position], CultureInfo.InvariantCulture);

        var sequence = Enum.Parse<PlotpointTrigger>(words[0]).CreateData(scene.Id);
        switch (sequence)
        {
            case GoalClaimedPlotpointSequenceData goal:
                (goal.slotIndex, goal.goalIndex) = (Number(1), Number(2));
                break;
            case GoalReadyToClaimPlotpointSequenceData goal:
                (goal.slotIndex, goal.goalIndex) = (Number(1), Number(2));
                break;
            case NumGoalsClaimedPlotpointSequenceData goals:
                goals.numGoals = Number(1);
                break;
            case NumMilestoneClaimedPlotpointSequenceData milestones:
                milestones.numMilestone = Number(1);
                break;
            case SchemeAvailablePlotpointSequenceData scheme:
                scheme.businessId = words[1];
                break;
            case AutomationAvailablePlotpointSequenceData scheme:
                scheme.businessId = words[1];
                break;
        }

        return sequence;
    }

    /// <summary>A character who is silent keeps the last face.</summary>
    private IEnumerable<VantorFrameData> FramesOf(StoryScene scene)
    {
        if (HasTitle(scene))
            yield return TitleOf(scene);

        var faces = scene.Stage.Keys.ToDictionary(name => name, _ => (Face: "Neutral", Eyes: "Ahead"));
        foreach (var (position, line) in scene.Lines.Index())
        {
            faces[line.Speaker] = (line.Face, line.Eyes);
            var actors =
                from actor in scene.StageAt(position)
                let look = faces[actor.Key]
                select Actor(actor.Key, actor.Value, scene.Poses.GetValueOrDefault(actor.Key, ""), look.Face, look.Eyes);
            yield return new VantorFrameData(
                scene.FrameId(position),
                scene.Background,
                line.IsOnTelevision,
                Array.ConvertAll(line.Actions, Action),
                BubbleOf(line, scene.Stage[line.Speaker]),
                [.. actors]
            );
        }
    }

    private static VantorSpeechBubbleData BubbleOf(StoryLine line, int place) =>
        new(
            line.Text.Length > 0,
            place,
            bubbleStyleIndex: line.IsRaised ? RaisedBubble : 0,
            tailFlipX: place == RightPlace,
            textStyleIndex: 0,
            offsetBubble: line.IsRaised
        );

    /// <summary>
    /// The animals are drawn looking to the right. One that stands on the right is mirrored, to look at the others.
    /// </summary>
    private VantorActorData Actor(string name, int place, string pose, string face, string eyes) =>
        new(
            records.GetData<VantorCharacterData>(character => character.assetName == name).Single().id,
            new ActorRenderSettings(
                slotIndex: place,
                sortingOrder: place,
                flipX: place == RightPlace,
                flipY: false,
                pose,
                facePose: face,
                pupilsPose: eyes,
                handPose: ""
            )
        );

    /// <summary>A picture without actors, before the first one that is written.</summary>
    private static VantorFrameData TitleOf(StoryScene scene) =>
        new(
            scene.FrameId(-1),
            $"title-{scene.EpisodeId}",
            isTVFormat: false,
            [Action(scene.EpisodeId == "Episode1" ? FirstTitleCard : TitleCard)],
            new(),
            []
        );

    private static AssetReferencePlotpointAction Action(string name)
    {
        var path = $"{AssetPath.Root}{Actions}{name}.asset";
        return new(path, path);
    }
}
