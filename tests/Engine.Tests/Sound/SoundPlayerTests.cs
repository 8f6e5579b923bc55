using System.Text;

namespace Tessaro.Engine.Tests;

public sealed class SoundPlayerTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly SoundPlayer player;
    private readonly Device device = new();

    public SoundPlayerTests()
    {
        player = stage.Get<SoundPlayer>();
        player.Output = device;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Sounds_last_their_length_on_the_stages_clock_even_while_game_time_stands()
    {
        stage.Clock.Scale = 0;
        var finished = new List<Sound>();
        var once = player.Play(Clip(1));
        var looping = player.Play(Clip(1), loop: true);
        once.Finished += finished.Add;
        looping.Finished += finished.Add;

        Step(0.9);
        Assert.True(once.IsPlaying);
        Step(0.2);

        Assert.Equal([once], finished);
        Assert.Equal([looping], player.Playing);
        looping.Loop = false;
        Step(1);
        Assert.Equal([once, looping], finished);
    }

    [Fact]
    public void New_music_replaces_the_old_and_leaves_the_effects_alone()
    {
        var old = player.PlayMusic(Clip(1), 0.5f);
        var effect = player.Play(Clip(1));
        old.Volume = 0.25f;
        Assert.Equal([0.25f, 1f], device.Voices.Select(voice => voice.Gain));

        var music = player.PlayMusic(Clip(1));
        Step(5);

        Assert.Equal((false, true, false), (old.IsPlaying, music.IsPlaying, effect.IsPlaying));
        Assert.Equal((true, false), (device.Voices[0].Stopped, device.Voices[2].Stopped));
    }

    [Fact]
    public void The_sound_of_the_button_that_ends_all_others_is_still_heard()
    {
        var music = player.PlayMusic(Clip(0.1f));
        var loop = player.Play(Clip(0.1f), loop: true);
        var effect = player.Play(Clip(2));
        var click = player.Play(Clip(0.1f));

        player.StopAll(sparesClicks: true);
        Assert.Equal([false, false, false, true], new[] { music, loop, effect, click }.Select(sound => sound.IsPlaying));

        player.StopAll();
        Assert.Empty(player.Playing);
    }

    [Fact]
    public void A_fade_ends_in_silence_and_calls_back_unless_the_sound_is_stopped_before()
    {
        var calls = new List<string>();
        var faded = player.Play(Clip(9), 0.8f);
        var stopped = player.Play(Clip(9));
        faded.FadeOutAndStop(1, () => calls.Add("faded"));
        stopped.FadeOutAndStop(1, () => calls.Add("stopped"));

        Step(0.5);
        Assert.Equal(0.4f, faded.Volume, 3);
        stopped.Stop();
        Step(0.6);

        Assert.Equal(["faded"], calls);
        Assert.Empty(player.Playing);
    }

    [Fact]
    public void A_paused_game_holds_its_sounds()
    {
        stage.Get<AppState>().SetPaused(true);
        Assert.True(device.Paused);
        stage.Get<AppState>().SetPaused(false);
        Assert.False(device.Paused);
    }

    [Theory]
    [InlineData("noise", "neither WAV nor Ogg")]
    [InlineData("OggS and then nothing that makes sense", "")]
    [InlineData("RIFF....WAVEfmt ", "missing")]
    public void A_damaged_file_is_refused_by_name(string content, string reason)
    {
        var exception = Assert.Throws<InvalidDataException>(() => new SoundClip("sfx_back", Encoding.ASCII.GetBytes(content)));

        Assert.Contains("sfx_back", exception.Message);
        Assert.Contains(reason, exception.Message);
    }

    [Fact]
    public void A_cut_off_wave_file_is_refused()
    {
        var whole = TestWave.Make(1);
        Assert.Throws<InvalidDataException>(() => new SoundClip("cut", whole[..^100]));
    }

    private static SoundClip Clip(float seconds) => new("beep", TestWave.Make(seconds));

    private void Step(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 10); i++)
            stage.Step(0.1);
    }

    private sealed class Device : ISoundOutput
    {
        public List<Voice> Voices { get; } = [];

        public bool Paused { get; private set; }

        public ISoundVoice Start(SoundClip clip, float gain, bool loop)
        {
            Voices.Add(new Voice { Gain = gain, Loop = loop });
            return Voices[^1];
        }

        public void Update() { }

        public ISoundOutput OpenAnother() => new Device();

        public void SetPaused(bool paused) => Paused = paused;

        public void Dispose() { }
    }

    private sealed class Voice : ISoundVoice
    {
        public float Gain { get; set; }

        public bool Loop { get; set; }

        public bool Stopped { get; private set; }

        public void Stop() => Stopped = true;
    }
}
