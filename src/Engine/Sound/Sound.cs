namespace Tessaro.Engine;

/// <summary>One playing sound. It keeps time by the stage's clock, with or without a device that makes it heard.</summary>
public sealed class Sound
{
    private readonly ISoundVoice? voice;
    private double position;
    private Fade? fade;

    internal Sound(ISoundOutput? output, SoundClip clip, float volume, bool loop)
    {
        (Clip, Volume, Loop) = (clip, volume, loop);
        voice = output?.Start(clip, volume, loop);
    }

    /// <summary>The sound came to its end by itself. Not after <see cref="Stop"/>.</summary>
    public event Action<Sound>? Finished;

    public SoundClip Clip { get; }

    public bool IsPlaying { get; private set; } = true;

    /// <summary>0 is silent and plays on.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            voice?.Gain = value;
        }
    }

    public bool Loop
    {
        get;
        set
        {
            field = value;
            voice?.Loop = value;
        }
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;

        IsPlaying = false;
        voice?.Stop();
    }

    /// <summary>Stops after a fade and then calls back; not if the sound is stopped before that.</summary>
    public void FadeOutAndStop(float seconds, Action? then = null) => fade = new Fade(Volume, seconds, then);

    public override string ToString() => $"sound {Clip.Name}";

    internal void Advance(double seconds)
    {
        if (IsPlaying && fade is not null)
            Advance(fade, seconds);
        if (!IsPlaying)
            return;

        position += seconds;
        if (position < Clip.Length)
            return;

        if (Loop && Clip.Length > 0)
        {
            position %= Clip.Length;
            return;
        }

        IsPlaying = false; // the voice plays out what it still has
        if (Finished is { } finished)
            Stage.Guard(() => finished(this), this);
        if (fade?.Then is { } then)
            Stage.Guard(then, this); // silence came sooner
    }

    private void Advance(Fade running, double seconds)
    {
        running.Passed += seconds;
        if (running.Passed < running.Seconds)
        {
            Volume = running.From * (1 - (float)(running.Passed / running.Seconds));
            return;
        }

        fade = null;
        Stop();
        if (running.Then is { } then)
            Stage.Guard(then, this);
    }

    private sealed record Fade(float From, float Seconds, Action? Then)
    {
        public double Passed { get; set; }
    }
}

/// <summary>One sound on a device. It frees itself at its end.</summary>
public interface ISoundVoice
{
    float Gain { set; }

    bool Loop { set; }

    void Stop();
}

/// <summary>A device that makes sounds heard.</summary>
public interface ISoundOutput : IDisposable
{
    ISoundVoice? Start(SoundClip clip, float gain, bool loop);

    /// <summary>Hands the device what it plays next. Called once a frame.</summary>
    void Update();

    /// <summary>Holds everything where it is, or goes on.</summary>
    void SetPaused(bool paused);

    /// <summary>The same device once more, which plays on while this one is paused. Null if that can't be had.</summary>
    ISoundOutput? OpenAnother();
}
