/*
 * Checks the audio controller against a simulated stage whose time moves only when a test steps
 * it. One test covers the switches for music and effects and their survival into a second
 * controller; the other follows volumes through fades and muting.
 */
using Tessaro.Engine;
using Tessaro.Engine.Tests;

namespace Vantor.Tests;

public sealed class GameAudioTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly VantorAudioController audio = new();

    public GameAudioTests() => audio.Init();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true, true, false)]
    [InlineData(true, false, false)]
    [InlineData(false, true, true)]
    [InlineData(false, false, true)]
    public void One_press_makes_music_and_effects_the_same(bool music, bool effects, bool both)
    {
        var heard = 0;
        audio.onSoundStateChanged += () => heard++;
        audio.SetMusicState(music ? AudioState.On : AudioState.Off);
        audio.SetSFXState(effects ? AudioState.On : AudioState.Off);

        // With music on, the press turns both off, whatever the effects were; with music off it
        // turns both on. Setting the states beforehand raises no event, so exactly one is heard.
        audio.ToggleSound();
        Assert.Equal((both, both, 1), (audio.musicOn, audio.sfxOn, heard));

        // A second controller on the same stage has to find the states that the first one stored.
        var nextRun = new VantorAudioController();
        nextRun.Init();
        Assert.Equal((both, both), (nextRun.musicOn, nextRun.sfxOn));
    }

    [Fact]
    public void The_title_tune_fades_in_and_out_and_music_comes_back_where_it_was()
    {
        var clip = new SoundClip("tune", TestWave.Make(20));
        audio.Load(clip, null);
        var tune = stage.Get<SoundPlayer>().Playing.Single();
        audio.FadeInAndPlayStartUpAudio(2, null);
        // Half of the two-second fade has passed, so the volume should be near 0.5.
        Pass(1);
        Assert.InRange(tune.Volume, 0.45f, 0.6f);

        audio.FadeOutAndStopStartupAudio(1);
        Pass(1.2);
        Assert.Equal(0, tune.Volume);

        audio.PlayBackgroundMusic(clip, 0.8f);
        audio.ToggleMusic();
        // Muted music plays on at volume 0, which is why it can come back where it was.
        Assert.Equal((0, true), (stage.Get<SoundPlayer>().Music!.Volume, stage.Get<SoundPlayer>().Music!.IsPlaying));
        audio.ToggleMusic();
        Assert.Equal(0.8f, stage.Get<SoundPlayer>().Music!.Volume);
    }

    private void Pass(double seconds)
    {
        // Steps of 0.05 seconds, 20 to the second; rounding keeps 1.2 seconds at 24 steps in spite
        // of inexact doubles.
        for (var i = 0; i < Math.Round(seconds * 20); i++)
            stage.Step(0.05);
    }
}
