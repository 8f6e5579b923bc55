using Tessaro.Engine;
using Tessaro.Engine.Tests;
using Tessaro.Services.AudioController;

namespace Tessaro.Core.Tests;

public sealed class AudioControllerTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly SoundPlayer player;
    private readonly ClipAudioController audio = new() { musicOn = true, sfxOn = true };
    private readonly SoundClip theme = Clip("theme", 60);
    private readonly List<string> log = [];

    public AudioControllerTests()
    {
        stage.Logged += entry => log.Add(entry.Text);
        player = stage.Get<SoundPlayer>();
        audio.InitAudioDataBase(
            new AudioDataBase(
                [new AudioGroup(theme, 0.8f), new AudioGroup(Clip("sting", 2)), new AudioGroup(Clip("blip", 0.4f), 0.5f)],
                new RandomAudioGroup("any", 1, Clip("one", 1), Clip("two", 1))
            )
        );
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_music_steps_back_for_a_sting_and_returns_to_its_own_volume()
    {
        audio.PlayBackgroundMusic("theme");
        audio.PlayStinger("sting");

        Assert.Equal([0.8f, 0.25f, 0.25f, 0.8f], After(0, 0.3, 1.3, 0.4));
    }

    [Fact]
    public void Music_that_begins_under_a_sting_steps_back_as_well()
    {
        audio.PlayBackgroundMusic("theme");
        audio.PlayStinger("sting");
        Pass(0.5);
        audio.PlayBackgroundMusic(Clip("next", 60), 0.6f);

        Assert.Equal([0.25f, 0.6f], After(0.1, 1.5));
    }

    [Fact]
    public void Music_that_is_switched_off_under_a_sting_stays_off()
    {
        audio.PlayBackgroundMusic("theme");
        audio.PlayStinger("sting");
        Pass(1);
        audio.musicOn = false;
        player.Music!.Volume = 0;

        Assert.Equal([0, 0], After(0.85, 2));
    }

    [Fact]
    public void A_second_sting_takes_over_and_a_short_one_brings_the_music_back_in_time()
    {
        audio.PlayBackgroundMusic("theme");
        audio.PlayStinger("sting");
        Pass(1);
        audio.PlayStinger("blip");

        Assert.Equal([0.25f, 0.8f], After(0.1, 0.4));
    }

    [Fact]
    public void What_is_switched_off_plays_in_silence()
    {
        audio.muted = true;
        audio.PlayBackgroundMusic("theme");
        audio.PlayStinger("sting");
        audio.PlaySFXSound("blip");
        Assert.Equal([0, 0, 0], player.Playing.Select(sound => sound.Volume));

        audio.sfxOn = true;
        Assert.False(audio.muted);
        Assert.Equal(0.5f, audio.PlayLooped("blip")!.Volume);
    }

    [Fact]
    public void Music_that_plays_already_goes_on_where_it_is()
    {
        audio.PlayBackgroundMusic("theme");
        var music = player.Music;
        audio.PlayBackgroundMusic(theme, 0.1f);
        Assert.Same(music, player.Music);
        Assert.Equal(0.8f, player.Music!.Volume);

        audio.StopBackgroundMusic();
        audio.PlayBackgroundMusic(theme, 0.1f);
        Assert.Equal(0.1f, player.Music!.Volume);
    }

    [Fact]
    public void An_unknown_sound_and_any_after_the_cleanup_only_warn()
    {
        audio.PlaySFXSound("boom");
        audio.Cleanup();
        Assert.Null(audio.PlaySound("blip"));

        Assert.Empty(player.Playing);
        Assert.Equal(["boom", "blip"], log.Select(text => text.Split(' ')[^1]));
    }

    [Fact]
    public void One_id_can_stand_for_several_sounds()
    {
        for (var i = 0; i < 40; i++)
            audio.PlaySound("any");
        Assert.Equal(["one", "two"], player.Playing.Select(sound => sound.Clip.Name).Distinct().Order());
    }

    private static SoundClip Clip(string name, float seconds) => new(name, TestWave.Make(seconds));

    private void Pass(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 20); i++)
            stage.Step(0.05);
    }

    private List<float> After(params double[] waits)
    {
        var volumes = new List<float>();
        foreach (var wait in waits)
        {
            Pass(wait);
            volumes.Add(MathF.Round(player.Music!.Volume, 3));
        }

        return volumes;
    }
}
