namespace Tessaro.Engine;

/// <summary>
/// Plays the sounds of a stage: any number of effects and one music. Without an <see cref="Output"/> all of it goes on in
/// silence, so that waiting for a sound's end takes the same time.
/// </summary>
public sealed class SoundPlayer : IDisposable
{
    /// <summary>In seconds.</summary>
    private const double LongestClick = 0.25;

    private readonly Stage stage = Stage.Current;
    private readonly AppState app = Stage.Current.Get<AppState>();
    private readonly List<Sound> playing = [];

    public SoundPlayer()
    {
        stage.Stepping += Advance;
        app.PauseChanged += HandlePause;
    }

    /// <summary>The device; null is silent. Sounds that play already stay where they are.</summary>
    public ISoundOutput? Output { get; set; }

    /// <summary>The music started last, also after its end.</summary>
    public Sound? Music { get; private set; }

    /// <summary>All sounds that play now, silent ones too.</summary>
    public IReadOnlyList<Sound> Playing => playing;

    /// <summary>Plays the clip to its end. Only <see cref="StopAll"/> can stop it.</summary>
    public void PlayOneShot(SoundClip clip, float volume = 1) => Play(clip, volume);

    public Sound Play(SoundClip clip, float volume = 1, bool loop = false)
    {
        var sound = new Sound(Output, clip, volume, loop);
        playing.Add(sound);
        return sound;
    }

    /// <summary>Plays the clip over and over in place of the music so far.</summary>
    public Sound PlayMusic(SoundClip clip, float volume = 1)
    {
        Music?.Stop();
        return Music = Play(clip, volume, loop: true);
    }

    /// <param name="sparesClicks">Lets the sound of a button end by itself: its press may be what stops all others.</param>
    public void StopAll(bool sparesClicks = false)
    {
        foreach (var sound in playing)
        {
            if (!sparesClicks || sound.Loop || sound.Clip.Length > LongestClick)
                sound.Stop();
        }

        playing.RemoveAll(static sound => !sound.IsPlaying);
        Music = null;
    }

    public void Dispose()
    {
        stage.Stepping -= Advance;
        app.PauseChanged -= HandlePause;
        StopAll();
        Output?.Dispose();
    }

    private void Advance()
    {
        var seconds = stage.Clock.UnscaledDelta; // game time may stand still, what is heard doesn't
        var count = playing.Count;
        for (var i = 0; i < count && i < playing.Count; i++)
            playing[i].Advance(seconds);

        playing.RemoveAll(static sound => !sound.IsPlaying);
        Output?.Update();
    }

    private void HandlePause(bool paused) => Output?.SetPaused(paused);
}
