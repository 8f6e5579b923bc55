using Tessaro.Engine;

namespace Tessaro.Services.AudioController;

/// <summary>Plays sounds by their ids or as clips.</summary>
public interface IAudioController
{
    IAudioDataBase? audioDataBase { get; }

    void Init();

    void Cleanup();

    /// <summary>A short piece of music. The background music is quieter meanwhile.</summary>
    void PlayStinger(string audioGroupId);

    void PlayStinger(SoundClip? clip, float volumeScale);

    void PlaySFXSound(string audioGroupId);

    void PlaySFXSound(SoundClip? clip, float volumeScale);

    void PlayOneShot(string audioGroupId);

    void PlayOneShot(SoundClip? clip, float volumeScale);

    /// <summary>Changes nothing if this music is playing already.</summary>
    void PlayBackgroundMusic(string audioGroupId);

    void PlayBackgroundMusic(SoundClip? clip, float volumeScale);

    void StopBackgroundMusic();
}
