using Tessaro.Services.AudioController;

namespace Vantor.Play.Examples;

/// <summary>The two ways to play a sound: by its clip, and by its id.</summary>
internal sealed class ExampleUser
{
    private IAudioController audio = null!;

    public void Init(IAudioController audioController) => audio = audioController;

    public void PlayExampleAudio()
    {
        var group = audio.audioDataBase!.Get(ExampleAudioDataBase.EXAMPLE_1)!;
        audio.PlaySFXSound(group.audioClip, group.volumeScale);
        audio.PlaySFXSound(ExampleAudioDataBase.EXAMPLE_2);
    }
}
