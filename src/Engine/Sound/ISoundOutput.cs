namespace Tessaro.Engine;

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
