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

/// <summary>Several sounds under one id, so that what happens often doesn't sound the same each time.</summary>
[Authored]
public sealed class RandomAudioGroup : IAudioGroup
{
    [Authored("clips")]
    private List<SoundClip> audioClipRef = [];

    [Authored("id")]
    private string _id = "";

    [Authored("volume")]
    private float _volumeScale = 1;
    private Random random = Random.Shared;

    public RandomAudioGroup() { }

    public RandomAudioGroup(string id, float volumeScale, params List<SoundClip> clips)
    {
        _id = id;
        _volumeScale = volumeScale;
        audioClipRef = clips;
    }

    public SoundClip? audioClip => audioClipRef.Count > 0 ? audioClipRef[random.Next(audioClipRef.Count)] : null;

    public string id => _id;

    public float volumeScale => _volumeScale;

    public void Init(Random random) => this.random = random;
}
