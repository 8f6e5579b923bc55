using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>What a scheme sounds like when it opens.</summary>
[Authored]
public sealed class SchemeAudioGroup : IAudioGroup
{
    [Authored("clip")]
    private SoundClip audioClipRef = null!;

    [Authored("scheme")]
    public string schemeId { get; private set; } = null!;

    [Authored("volume")]
    public float volumeScale { get; private set; } = 1;

    public SoundClip audioClip => audioClipRef;

    public string id => audioClipRef.Name;
}
