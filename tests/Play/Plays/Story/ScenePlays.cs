using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Plotpoints;

namespace Vantor.Play;

public static class ScenePlays
{
    private const PlotpointSequenceFormat Cinema = PlotpointSequenceFormat.Scene;

    [Play("A scene pans, leans, goes on television, plays a sound of its own, and reports each picture")]
    public static void SceneActions(Player player)
    {
        player.Start(Saves.AfterTutorial);
        VantorFrameData[] frames =
        [
            player.Picture("<VantorPlotpointPanAction panTarget='Left' instantaneous='true' advancePlotpointOnComplete='true'/>"),
            player.Picture(
                "<VantorPlotpointPanAction panTarget='Right' duration='60'/>",
                "<VantorPlotpointLeanAction duration='60'/>"
            ),
            player.Picture("<VantorPlotpointPanAction panTarget='Center'/>", "<VantorPlotpointLeanAction leanIn='true'/>"),
            player.Picture(),
        ];
        var sound = player.Stage.Get<AssetLibrary>().Find<SoundClip>("sfx_gameplay_card")!;
        (frames[2].isTVFormat, frames[2].customAudioClips) = (true, [new AudioGroup(sound)]);
        Array.ForEach(frames, frame => frame.sceneId = "scene-pigeon-hotel");
        player.Rehearse(Cinema, frames);
        var scene = player.See<VantorPlotpoint>();
        var reported = new List<(int Picture, int Of)>();
        scene.onTrackwellDialogEvent += (_, _, picture, total, _) => reported.Add((picture, total));
        Assert.Equal(1, scene.currFrameIndex);
        Assert.Equal(-scene.panTargetLeft!.Offset.X, scene.panContainer!.Offset.X, 1f);
        Assert.Contains(player.Stage.Get<SoundPlayer>().Playing, playing => playing.Clip.Name == "sfx_ui_cam_right");
        player.Wait(1.6f);
        player.Shot("left");

        player.TapAt(0.5f, 0.5f);
        Assert.Equal(-scene.panTargetRight!.Offset.X, scene.panContainer.Offset.X, 25f); // the cut-short pan has arrived
        Assert.Contains(player.Stage.Get<SoundPlayer>().Playing, playing => playing.Clip == sound);
        player.Wait(1);
        player.Shot("television");
        Assert.True(scene.tvOverlay!.IsActive);
        Assert.Equal((0, 0), (scene.panContainer.Offset.X, scene.GetSlot(0)!.Shift.X));

        player.Press(Key.Space);
        Assert.False(scene.tvOverlay.IsActive);
        player.Wait(1.6f);
        player.Escape();
        player.SeeNothingLeftOfTutorial();
        Assert.Equal([(2, 4), (3, 4), (4, 4)], reported);
    }

    [Play("A scene begins at once when a window closes, before the player is on the way to anything else")]
    public static void SceneAfterWindow(Player player)
    {
        var next = TriggerUnderWindow(player);
        player.Escape();
        player.SeeNo<SettingsDialog>();
        player.Wait(0.2f);
        Assert.True(next.isPlaying);
    }

    [Play("A scene comes when it is due, whichever page is open, and leads back to it")]
    public static void SceneOnEachPage(Player player)
    {
        player.Start(Saves.Season3);
        foreach (var page in new[] { ScreenId.Store, ScreenId.SchemeCards, ScreenId.GangCards, ScreenId.BurnCards })
        {
            player.Services.screenController.ShowScreen(page);
            player.Wait(1);
            player.Rehearse(Cinema, player.Picture());
            player.Wait(1.2f);
            player.Shot($"scene-{page}");
            player.Tap("storyNext");
            player.SeeNothingLeftOfTutorial();
            player.Wait(0.3f);
            player.Shot($"{page}");
            Assert.Equal(page, player.Services.screenController.currentScreen);
        }
    }

    [Play("A player who closes the game between a claim and its scene sees the scene at the next start")]
    public static void SceneAfterClosing(Player player)
    {
        var next = TriggerUnderWindow(player);
        player.Close();
        player.Reopen();
        player.WaitUntil(() => player.Scene()?.data.id == next.data.id, "the scene");
    }

    [Play("After a restart in front of a new card's window, claims still have their scenes")]
    public static void SceneAfterUnseenCard(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToReward(reward => reward is CurrencyRewardData { currencyId: CurrencyIds.Beer });
        player.Services.presentationManager.InitCardUnlockPresentation([new(CardIds.NightMayor, 1)], false, null, null);
        player.See<CardUnlockDialog>();
        player.Services.screenController.HardReset();
        player.WaitForGame();

        var goal = player.Season.goals[slot]!.goalSequenceSavedData.goalIndex;
        var id = player.AddToSeason(new GoalClaimedPlotpointSequenceData { slotIndex = slot, goalIndex = goal });
        player.ClaimGoal(slot);
        player.SeeStoryThrough();
        Assert.True(player.HasSeen(id));
    }

    [Play("Of two scenes that are due, the second comes also if the game ends during the first, in the alley and at the fair")]
    public static void SecondSceneAfterKill(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.BeforeThirdFire);
        SeeBothAfterKills("Episode3Seq002", "Episode3Seq003");

        player.Start(Saves.InEvent);
        player.CloseGreetings();
        while (!player.Track().areAllMilestonesComplete) // no further one will bring the scenes
            player.WinTickets(1e5);
        SeeBothAfterKills($"{Fair.SeasonId}Seq002", $"{Fair.SeasonId}Seq003");

        void SeeBothAfterKills(string first, string second)
        {
            player.SaveNow();
            player.Server.WithPlayer(kept =>
            {
                foreach (var scene in new[] { first, second })
                    kept.State[$"{player.Services.userData.contentId}.{scene}.viewed"] = null;
            });
            for (var start = 0; start < 2; start++)
            {
                player.KillAndRestart();
                player.WaitUntil(() => player.Scene()?.data.id == first, "the first scene");
                player.Wait(1);
            }

            player.SeeStoryThrough();
            Assert.True(player.HasSeen(second));
        }
    }

    [Play("In edit mode a picture stays; a figure with an animation for the other side isn't mirrored")]
    public static void SceneEditing(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var leadsOn = player.Picture(
            "<VantorPlotpointLeanAction advancePlotpointOnComplete='true'/>",
            Rehearsals.Steps("<FtueGiveCurrencyAction/>")
        );
        player.Rehearse(Cinema, player.Picture(), leadsOn);
        var scene = player.See<VantorPlotpoint>();
        scene.editMode = true;
        scene.NextFrame();
        player.Wait(2);
        Assert.True(scene is { IsAlive: true, currFrameIndex: 1 });
        Assert.False(player.CanTap("storyNext"));

        var assets = player.Stage.Get<AssetLibrary>();
        var actor = new VantorActorData("Character1", new ActorRenderSettings { flipX = true });
        foreach (var (clip, scale) in new[] { ("Flipped", 1), ("Other", -1) })
        {
            assets.Add(
                $"Rehearsals/{clip}Figure.xml",
                $"<CharacterView><Skeleton field='animation' like='animal' art='wendel'><clip name='{clip}' head.turn='9'/></Skeleton></CharacterView>"
            );
            var figure = assets.Make<CharacterView>($"{clip}Figure", scene.Object).animation;
            actor.ApplyActorSetting(scene, figure);
            Assert.Equal((scale, scale > 0), (figure.Transform.LocalScale.X, figure.GetTrack(1)?.Clip.Name == clip));
        }
    }

    [Play("Of two actors, the one with the higher sorting order stands in front, and neither covers the bubble")]
    public static void ActorInFront(Player player)
    {
        player.Start(Saves.AfterTutorial);
        foreach (var inFront in new[] { 0, 1 })
        {
            var frame = player.Picture();
            frame.actorDataAssets =
            [
                new("Character1", new ActorRenderSettings { slotIndex = 0, sortingOrder = inFront == 0 ? 7 : 3 }),
                new("Character2", new ActorRenderSettings { slotIndex = 1, sortingOrder = 5 }),
            ];
            player.Rehearse(Cinema, frame);
            player.Wait(1);
            player.Shot($"{inFront}");
            var scene = player.See<VantorPlotpoint>();
            var figures = scene.frameObjects[0]!.actors.Select(actor => actor.Get<CharacterView>()!.animation).ToArray();
            foreach (var figure in figures)
                (figure.TakesTaps, figure.Transform.Size) = (true, new(2000, 2000));
            var (input, window) = (player.Stage.Get<Input>(), player.Stage.Get<Screen>().Size);
            Assert.Same(figures[inFront], input.Hit(window / 2));

            var bubble = ((SpeechBubble)scene.speechBubble).Object.GetBelow<Sprite>().First();
            bubble.TakesTaps = true;
            Assert.Same(bubble, input.Hit(player.PlaceOf(bubble.Object) * window));
            player.Tap("storyNext");
            player.SeeNo<VantorPlotpoint>();
        }
    }

    [Play("The cheat screen plays a scene that has been seen")]
    public static void SceneByCheat(Player player)
    {
        player.Start(Saves.AfterTutorial, allowsCheats: true);
        player.Press(Key.F1);
        player.Tap("tabStory");
        player.Tap("loadEpisodesButton");
        player.See(" frames]");
        player.Tap("playSequence/button");
        player.See("Open for Business");
        player.Tap("storyNext");
        player.See("I found a stamp");
    }

    [Play("A cheat plays one scene, and not the lesson that follows it in the game")]
    public static void OneSceneByCheat(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.AfterTutorial, allowsCheats: true);
        player.Services.screenController.Cheat_TriggerPlotpointId("Episode1Seq005");
        player.See<VantorPlotpoint>();
        player.SeeStoryThrough();
        player.Wait(1);
        player.SeeNothingLeftOfTutorial();
        Assert.Equal((true, false), (player.HasSeen("Episode1Seq005"), player.HasSeen("Episode1Seq106")));
    }

    [Play("A scene about a finished goal comes also to a player who claims it at once")]
    public static void SceneAfterQuickClaim(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.Season3);
        var slot = player.AdvanceToReward(reward => reward is not VantorGachaRewardData);
        var goal = player.Season.goals[slot]!.goalSequenceSavedData.goalIndex;
        var id = player.AddToSeason(new GoalReadyToClaimPlotpointSequenceData { slotIndex = slot, goalIndex = goal });
        player.Services.presentationManager.InitSchemeBreakpointPresentation(player.Season.businesses[0]); // what the goal asked for
        player.ClaimGoal(slot);
        player.SeeStoryThrough();
        Assert.True(player.HasSeen(id));
    }

    [Play("A scene that is empty, broken or cancelled doesn't hold the player's actions back")]
    public static void ScenesCutShort(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.ExpectError("scene-nowhere");
        player.ExpectError("bubbleStyleIndex '7'");
        var (withoutBackground, withoutBubble) = (player.Picture(), player.Picture());
        (withoutBackground.sceneId, withoutBubble.speechBubbleData.bubbleStyleIndex) = ("scene-nowhere", 7);
        foreach (var frames in new VantorFrameData[][] { [], [withoutBackground], [withoutBubble] })
        {
            var id = player.Rehearse(Cinema, frames);
            player.SeeNothingLeftOfTutorial();
            Assert.True(player.HasSeen(id));
            Assert.True(player.CanTap("settingsButton"));
        }

        var cancelled = player.Rehearse(
            PlotpointSequenceFormat.FTUE,
            player.Picture(Rehearsals.Steps("<FtueLayerGoalViewAction/><FtueWaitForScreenAction screenId='Store'/>"))
        );
        Assert.False(player.Services.actionManager.canProcessQueue);
        player.Services.presentationManager.RemovePresentationType(PresentationType.Plotpoint);
        player.SeeNothingLeftOfTutorial();
        Assert.False(player.HasSeen(cancelled));
    }

    [Play("A scene's first line stays for a second, however the player clicks; from then on, no click is lost")]
    public static void ClickAtFirstLine(Player player)
    {
        player.Start(Saves.Season3);
        foreach (var pause in new[] { 0.12f, 0.3f, 0.7f, 1.1f })
        {
            player.Rehearse(Cinema, player.Picture(), player.Picture());
            var (scene, start) = (player.Scene()!.plotpoint!, player.Stage.Clock.UnscaledNow);
            while (scene.currFrameIndex == 0)
            {
                player.Wait(pause);
                player.TapAt(0.5f, 0.5f);
            }

            Assert.InRange(player.Stage.Clock.UnscaledNow - start, 0.9, 1.2 + pause);
            player.Wait(pause);
            player.TapAt(0.5f, 0.5f); // a quick reader needn't wait
            player.SeeNothingLeftOfTutorial();
        }
    }

    [Play("Each of a lesson's lines stays for a second, however the player clicks")]
    public static void ClickAtLessonsLines(Player player)
    {
        player.Start(Saves.Season3);
        foreach (var pause in new[] { 0.12f, 0.3f, 0.7f })
        {
            player.Rehearse(PlotpointSequenceFormat.FTUE, player.Picture(), player.Picture(), player.Picture());
            var scene = player.Scene()!.plotpoint!;
            for (var line = 0; line < 3; line++)
            {
                var start = player.Stage.Clock.UnscaledNow;
                while (scene.IsAlive && scene.currFrameIndex == line)
                {
                    player.Wait(pause);
                    player.TapAt(0.5f, 0.5f);
                }

                Assert.InRange(player.Stage.Clock.UnscaledNow - start, 0.9, 1.2 + pause);
            }
        }
    }

    [Play("A scene for the lighting of the fire plays in front of it, and the fire goes on afterwards")]
    public static void SceneAtFire(Player player)
    {
        player.Start(Saves.BeforeFire);
        var id = player.AddToSeason(new AscensionStartPlotpointSequenceData());
        player.LightFire();
        player.See("One opens our first scheme");
        player.Wait(3);
        player.Shot("before-the-fire");
        player.Tap("storyNext");
        player.PutOutFire();
        player.TakeFireRewards();
        player.LeaveFire();
        player.SeeNothingLeftOfTutorial();
        player.KillAndRestart();
        player.See("Season 2");
        Assert.True(player.HasSeen(id));
    }

    [Play("The fair's milestones bring their scenes, once each; the fair may end while one is read")]
    public static void ScenesAtFair(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.InEvent);
        player.CloseGreetings();
        var id = player.AddToSeason(new NumMilestoneClaimedPlotpointSequenceData { numMilestone = 4 });
        player.WinTickets(1e5, 1e5, 1e5);
        player.SeeStoryThrough();
        Assert.True(player.HasSeen(id));
        player.SeeNothingLeftOfTutorial();

        player.Rehearse(Cinema, player.Picture());
        player.Minimise(TimeSpan.FromDays(8));
        player.See<VantorEventEndDialog>();
        player.Tap("goHomeButton");
        player.WaitForAlley();
        player.SeeStoryThrough();
        player.SeeNothingLeftOfTutorial();
    }

    private static PlotpointSequence TriggerUnderWindow(Player player)
    {
        player.ReadsStory = true;
        player.Start(Saves.Season3);
        player.Tap("settingsButton");
        player.See<SettingsDialog>();
        var next = TriggerNextScene(player);
        player.Wait(2);
        Assert.False(next.isPlaying);
        return next;
    }

    private static PlotpointSequence TriggerNextScene(Player player)
    {
        var scenes = player.Services.screenController.currentEpisode!.plotpointSequenceController!.currSeasonsSequences;
        var next = scenes.First(scene => !scene.isTutorial && scene.CanQueue());
        next.Trigger();
        return next;
    }
}
