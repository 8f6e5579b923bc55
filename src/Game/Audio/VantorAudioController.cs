using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>Plays the game's sounds as loud as the player wants them, and the tune of the title screen.</summary>
public sealed class VantorAudioController : ClipAudioController
{
    private Sound? startupSkSound;
    private bool fadeOutInProgress;

    public event Action? onSoundStateChanged;

    public event Action? onMusicStateChanged;

    public event Action? onSfxStateChanged;

    public VantorAudioDataBase? vantorAudioDataBase => audioDataBase as VantorAudioDataBase;

    /// <summary>Makes the start-up tune ready: it plays in silence until it is faded in.</summary>
    public void Load(SoundClip? startupAudioClip, Action<VantorAudioController>? callback)
    {
        if (startupSkSound is { } before)
            before.Volume = 0;
        startupSkSound = PlayStartupMusic(startupAudioClip, 0);
        callback?.Invoke(this);
    }

    public override void Init()
    {
        StopListening();
        musicOn = VantorPlayerPrefs.GetMusicState() == AudioState.On;
        sfxOn = VantorPlayerPrefs.GetSFXState() == AudioState.On;
        VantorPlayerPrefs.onMusicStateChanged += HandleMusicChanged;
        VantorPlayerPrefs.onSfxStateChanged += HandleSfxChanged;
        base.Init();
    }

    public override void Cleanup()
    {
        StopListening();
        base.Cleanup();
    }

    public void FadeInAndPlayStartUpAudio(float duration, Action? handler) =>
        _ = new Task(FadeInStartUpSound(duration, 1, handler));

    public IEnumerator FadeInStartUpSound(float duration, float targetVolume, Action? onComplete)
    {
        fadeOutInProgress = false;
        while (musicOn && !fadeOutInProgress && startupSkSound is { } tune && tune.Volume < targetVolume)
        {
            tune.Volume = Math.Min(targetVolume, tune.Volume + StepOf(targetVolume, duration));
            yield return null;
        }

        onComplete?.Invoke();
    }

    public void FadeOutAndStopStartupAudio(float duration) => _ = new Task(FadeOutStartUpSound(duration));

    /// <summary>Switches both together. Where only one was on, the music follows the effects.</summary>
    public void ToggleSound()
    {
        var wereEqual = musicOn == sfxOn;
        ToggleMusic();
        if (wereEqual)
            ToggleSFX();
        onSoundStateChanged?.Invoke();
    }

    public void ToggleMusic() => SetMusicState(Opposite(musicOn));

    public void ToggleSFX() => SetSFXState(Opposite(sfxOn));

    public void SetMusicState(AudioState state) => VantorPlayerPrefs.SetMusicState(state);

    public void SetSFXState(AudioState state) => VantorPlayerPrefs.SetSFXState(state);

    private static AudioState Opposite(bool isOn) => isOn ? AudioState.Off : AudioState.On;

    private void StopListening()
    {
        VantorPlayerPrefs.onMusicStateChanged -= HandleMusicChanged;
        VantorPlayerPrefs.onSfxStateChanged -= HandleSfxChanged;
    }

    private void HandleMusicChanged(AudioState state)
    {
        musicOn = state == AudioState.On;
        onMusicStateChanged?.Invoke();
        if (player.Music is { } music)
            music.Volume = musicOn ? maxBackgroundSoundVolume : 0;
    }

    private void HandleSfxChanged(AudioState state)
    {
        sfxOn = state == AudioState.On;
        onSfxStateChanged?.Invoke();
    }

    private IEnumerator FadeOutStartUpSound(float duration)
    {
        fadeOutInProgress = true;
        var start = startupSkSound?.Volume ?? 0;
        while (startupSkSound is { Volume: > 0 } tune)
        {
            tune.Volume = Math.Max(0, tune.Volume - StepOf(start, duration));
            yield return null;
        }

        fadeOutInProgress = false;
    }

    private static float StepOf(float way, float duration) => duration > 0 ? Stage.Current.Clock.Delta * way / duration : way;
}
