using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor.Play;

/// <summary>Scenes that the game's story doesn't have, written in a play.</summary>
internal static class Rehearsals
{
    /// <summary>A picture on which Wendel says a line.</summary>
    /// <param name="actions">Frame actions, as their files would hold them.</param>
    public static VantorFrameData Picture(this Player player, params string[] actions)
    {
        var id = NewId.Text();
        var paths = actions.Select((_, index) => $"Assets/AssetBundles/_Global/Rehearsals/{id}-{index}").ToArray();
        foreach (var (path, xml) in paths.Zip(actions))
            player.Stage.Get<AssetLibrary>().Add(path + ".xml", xml);

        var wendel = new VantorActorData("Character1", new ActorRenderSettings(0, 0, false, false, "", "Neutral", "", ""));
        var frame = new VantorFrameData(
            id,
            "",
            false,
            [.. paths.Select(path => new AssetReferencePlotpointAction(path, path + ".asset"))],
            new() { active = true },
            [wendel]
        );
        frame.speechBubbleData.OverrideTextLocId("NewCard.both");
        player.Services.dataManager.AddData(id, frame);
        return frame;
    }

    public static string Steps(string steps) =>
        $"<VantorPlotpointFtueAction advancePlotpointOnComplete='true'><ftueSequence><actions>{steps}</actions></ftueSequence></VantorPlotpointFtueAction>";

    /// <summary>Begins a tutorial whose one picture has these steps.</summary>
    public static void Teach(this Player player, string steps) =>
        player.Rehearse(PlotpointSequenceFormat.FTUE, player.Picture(Steps(steps)));

    /// <summary>Begins a scene at once.</summary>
    public static string Rehearse(this Player player, PlotpointSequenceFormat format, params VantorFrameData[] frames)
    {
        player.Wait(1); // until the start's curtain is gone
        var id = player.File(new ManualTriggerPlotpointSequenceData { plotpointFormat = (int)format }, frames);
        player.Services.dataManager.AddData(
            id + "Controller",
            new PlotpointSequenceControllerData { id = id + "Controller", sequenceIds = [id] }
        );
        player.Services.screenController.Cheat_TriggerPlotpointId(id);
        player.Wait(0.05f);
        return id;
    }

    /// <summary>Makes a scene of one picture a part of the season, which is shown anew.</summary>
    /// <param name="actions">What the picture does.</param>
    public static string AddToSeason(this Player player, VantorPlotpointSequenceData scene, params string[] actions)
    {
        var id = player.File(scene, player.Picture(actions));
        var season = player.Services.dataManager.GetData<PlotpointSequenceControllerData>(
            player.Season.episodeData.plotpointSequenceControllerId
        );
        season.sequenceIds = [id, .. season.sequenceIds];
        player.Services.screenController.UnloadSeason();
        player.Services.screenController.LoadSeason();
        return id;
    }

    /// <summary>Waits for the arrow to come to a button of this name, and clicks there.</summary>
    public static void FollowArrow(this Player player, string name)
    {
        player.WaitUntil(() => player.ArrowTarget()?.Name == name, $"arrow on {name}");
        player.Wait(0.5f);
        player.Shot(name);
        player.TapOver(player.ArrowTarget()!);
    }

    private static string File(this Player player, VantorPlotpointSequenceData scene, params VantorFrameData[] frames)
    {
        (scene.id, scene.frameDataIds) = (NewId.Text(), [.. frames.Select(frame => frame.id)]);
        player.Services.dataManager.AddData(scene.id, scene);
        return scene.id;
    }
}
