using Tessaro.Engine;

namespace Vantor.Play;

public static class AllScenesPlay
{
    /// <summary>How much of a figure, from its top, may be hat or ears.</summary>
    private const float ShareAboveFace = 0.15f;

    [Play(
        "Every scene plays to its end in the narrowest and the widest window; lines fit their bubbles, which leave the faces free"
    )]
    public static void AllScenes(Player player)
    {
        player.Start(Saves.AfterTutorial);
        WatchSeason(player, "Episode1");
        foreach (var number in new[] { 2, 3, 4, 5, 6, 7, 8, 11 })
        {
            var isLoaded = false;
            player.Services.game.contentManager.LoadEpisodeData($"Episode{number}", Assert.Fail, () => isLoaded = true);
            player.WaitUntil(() => isLoaded, $"story of season {number}");
            WatchSeason(player, $"Episode{number}");
        }

        player.Start(Saves.InEvent);
        WatchSeason(player, Fair.SeasonId);
    }

    private static void WatchSeason(Player player, string seasonId)
    {
        var records = player.Services.dataManager;
        var scenes = records.GetDataForIds<IPlotpointSequenceData>(
            records.GetData<PlotpointSequenceControllerData>($"{seasonId}Controller").sequenceIds
        );
        foreach (var scene in scenes.Where(scene => scene.plotpointFormat == (int)PlotpointSequenceFormat.Scene))
        {
            Watch(player, scene.id);
            if (player.Services.screenController.content.vantorContentData.isEvent)
                player.CloseGreetings();
        }

        player.SeeNothingLeftOfTutorial();
    }

    private static void Watch(Player player, string sceneId)
    {
        player.Services.screenController.Cheat_TriggerPlotpointId(sceneId);
        var scene = player.See<VantorPlotpoint>();
        player.TapAt(0.5f, 0.5f); // meant for what was there before
        for (var frame = 0; scene.IsAlive; frame++)
        {
            Assert.Equal(frame, scene.currFrameIndex);
            player.WaitUntil(() => !scene.isBlocked, "end of the title");
            player.Wait(frame == 0 ? 1.1f : 0.2f);
            if (scene.currFrameIndex == 0)
                player.Shot(sceneId);
            foreach (var (width, height) in new[] { Player.WindowShapes[^1], Player.WindowShapes[0] })
            {
                player.Resize(width, height);
                ShapeCheck.Run(scene.Object);
                SeeSpeakersFace(scene);
            }

            player.TapAt(0.5f, 0.5f);
        }
    }

    private static void SeeSpeakersFace(VantorPlotpoint scene)
    {
        if (scene.currFrameData!.speechBubbleData is not { active: true } line)
            return;

        var speaker = Array.FindIndex(scene.currFrameData.actorDataAssets, actor => actor.slotIndex == line.slotIndex);
        var figure = scene.frameObjects[scene.currFrameIndex]!.actors[speaker].GetBelow<Skeleton>().First();
        var top = figure.Transform.ToWorld(new(0, figure.PoseBounds.Top * (1 - ShareAboveFace), 0)).Y;
        Assert.True(
            ((Component)scene.speechBubble).Transform.WorldBounds.Bottom > top,
            $"\"{line.text}\" covers its speaker's face."
        );
    }
}
