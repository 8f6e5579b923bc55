/*
 * Draws one of its clips at each read of audioClip, using the generator that AudioDataBase passes
 * to Init and shares among its random groups.
 */
using Tessaro.Engine;

namespace Tessaro.Services.AudioController;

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

    /// <summary>
    /// Next excludes its upper bound, so three clips give indexes 0 to 2. The same clip may come
    /// twice running.
    /// </summary>
    public SoundClip? audioClip => audioClipRef.Count > 0 ? audioClipRef[random.Next(audioClipRef.Count)] : null;

    public string id => _id;

    public float volumeScale => _volumeScale;

    public void Init(Random random) => this.random = random;
}
