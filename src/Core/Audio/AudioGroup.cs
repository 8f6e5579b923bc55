using Tessaro.Engine;

namespace Tessaro.Services.AudioController;

/// <summary>What an audio id stands for.</summary>
public interface IAudioGroup
{
    /// <summary>The sound to play now; another one each time where there are several.</summary>
    SoundClip? audioClip { get; }

    string id { get; }

    float volumeScale { get; }
}

/// <summary>One sound under its own name.</summary>
[Authored]
public sealed class AudioGroup : IAudioGroup
{
    [Authored("clip")]
    private SoundClip audioClipRef = null!;

    [Authored("volume")]
    private float _volumeScale = 1;

    public AudioGroup() { }

    public AudioGroup(SoundClip clip, float volumeScale = 1)
    {
        audioClipRef = clip;
        _volumeScale = volumeScale;
    }

    public SoundClip audioClip => audioClipRef;

    public string id => audioClipRef.Name;

    public float volumeScale => _volumeScale;
}
