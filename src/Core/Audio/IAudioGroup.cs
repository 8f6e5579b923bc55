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
