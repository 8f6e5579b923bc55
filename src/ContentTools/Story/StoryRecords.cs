using System.Globalization;
using Tessaro.Services.Plotpoints;

namespace Vantor.ContentTools;

/// <summary>Turns written scenes into the records that the game plays.</summary>
public sealed class StoryRecords(IDataManager records, string assetFolder)
{
    /// <summary>Below the asset folder. What happens on a picture stands here, in a file with the picture's id.</summary>
    private const string Actions = "_Global/Story/Actions/";

    private const string TitleCard = "EpisodeTitle";
    private const int RightPlace = 2;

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

    /// <summary>Everybody on the stage is on every picture; whoever is silent keeps the last face.</summary>
    private IEnumerable<VantorFrameData> FramesOf(StoryScene scene)
    {
        var faces = scene.Stage.Keys.ToDictionary(name => name, _ => (Face: "Neutral", Eyes: "Ahead"));
        for (var position = 0; position < scene.Lines.Count; position++)
        {
            if (scene.DialogLines.Contains(position))
                continue;

            var line = scene.Lines[position];
            faces[line.Speaker] = (line.Face, line.Eyes);
            var place = scene.Stage[line.Speaker];
            yield return new VantorFrameData(
                scene.FrameId(position),
                scene.Background,
                isTVFormat: false,
                [.. ActionsOn(scene, position)],
                new VantorSpeechBubbleData(true, place, 0, tailFlipX: place == RightPlace, 0, false),
                [.. scene.Stage.Select(actor => Actor(actor.Key, actor.Value, faces[actor.Key].Face, faces[actor.Key].Eyes))]
            );
        }
    }

    /// <summary>The animals are drawn looking to the right; whoever stands there is mirrored, to look at the others.</summary>
    private VantorActorData Actor(string name, int place, string face, string eyes) =>
        new(
            records.GetData<VantorCharacterData>(character => character.assetName == name).Single().id,
            new ActorRenderSettings(
                slotIndex: place,
                sortingOrder: place,
                flipX: place == RightPlace,
                flipY: false,
                pose: "",
                facePose: face,
                pupilsPose: eyes,
                handPose: ""
            )
        );

    private IEnumerable<AssetReferencePlotpointAction> ActionsOn(StoryScene scene, int position)
    {
        string[] names =
            position == 0 && scene.Trigger == nameof(PlotpointTrigger.EpisodeStart)
                ? [TitleCard, scene.FrameId(position)]
                : [scene.FrameId(position)];
        return from name in names
            where File.Exists(Path.Combine(assetFolder, Actions + name + ".xml"))
            let path = $"Assets/AssetBundles/{Actions}{name}.asset"
            select new AssetReferencePlotpointAction(path, path);
    }
}
