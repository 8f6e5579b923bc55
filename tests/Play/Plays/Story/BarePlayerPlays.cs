using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Plotpoints;

namespace Vantor.Play;

public static class BarePlayerPlays
{
    [Play("The scene player without the game: flat actors on a shared background, and a pan of the whole stage")]
    public static void BarePlayer(Player player)
    {
        var assets = ClockworkScene.OpenAssets(player.Stage, "BarePlayer.xml", "BareFrames.xml");
        assets.Classes.Add(typeof(PlotpointPanAction));
        assets.Add("BareWall.xml", "<Sprite name='wall' colour='#3A2A58' size='900 700'/>");
        assets.Add("BareActor.xml", "<Sprite name='actor' art='tutorial-wendel' scale='2'/>");
        assets.Add("BareTest.xml", "<PlotpointTest size='100% 100%' playerTemplate='BarePlayer' frames='Hello, Answer, Empty'/>");
        var scene = assets.Make<PlotpointTest>("BareTest", player.Stage.Get<Screen>().Canvas).Begin();
        var (first, second) = (scene.frameObjects[0]!, scene.frameObjects[1]!);
        Assert.Same(first.sceneObject, second.sceneObject);
        Assert.Same(first.actors[0], second.actors[0]);
        Assert.False(second.actors[1].IsActive);

        player.TapAt(0.5f, 0.5f);
        player.Wait(0.5f);
        player.Shot("two");
        player.See("Goodbye");
        Assert.True(second.actors[1] is { IsActive: true } other && other.Get<Sprite>()!.FlipX);
        Assert.InRange(scene.Transform.Position.X, -0.1f, -0.001f);

        scene.PauseSequence();
        player.TapAt(0.5f, 0.5f);
        scene.ResumeSequence();
        player.TapAt(0.5f, 0.5f);
        Assert.Equal((2, -1), (scene.currFrameIndex, scene.Transform.Position.X));
        scene.UnloadFrame(0);
        scene.UnloadFrame(1);
        player.Wait(0.1f);
        Assert.True(first.sceneObject!.IsAlive);
        Assert.False(first.actors[0].IsAlive);

        player.TapAt(0.5f, 0.5f);
        Assert.False(scene.IsAlive);
    }

    [Play("A story of whole pictures plays their sounds, and ends once")]
    public static void EmbeddedStory(Player player)
    {
        var assets = ClockworkScene.OpenAssets(player.Stage);
        assets.Add(
            "Slides.xml",
            """
            <EmbeddedPlotpoint size="100% 100%">
              <frame sprite="sign-1" musicClip="mus_homescreen"/>
              <frame sprite="sign-2" sfxClip="sfx_gameplay_card"/>
              <Sprite field="renderer" size="600 260"/>
              <Button field="advanceButton" like="green" at="0 -300" size="300 96"/>
            </EmbeddedPlotpoint>
            """
        );
        var story = assets.Make<EmbeddedPlotpoint>("Slides", player.Stage.Get<Screen>().Canvas);
        var (sounds, ends) = (player.Stage.Get<SoundPlayer>(), 0);
        story.Init(new ClipAudioController { muted = false }, () => ends++);
        Assert.Equal("mus_homescreen", sounds.Music!.Clip.Name);

        player.Tap("advanceButton");
        Assert.Same(assets.Find<Picture>("sign-2"), player.Find("renderer").Get<Sprite>()!.Picture);
        Assert.Contains(sounds.Playing, sound => sound.Clip.Name == "sfx_gameplay_card");
        Assert.Equal(0, ends);

        player.Tap("advanceButton");
        player.Tap("advanceButton");
        Assert.Equal(1, ends);
    }
}
