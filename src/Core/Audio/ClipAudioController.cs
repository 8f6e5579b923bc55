/*
 * Plays clips through the stage's SoundPlayer. The methods that take an id look up its group in
 * the database given to InitAudioDataBase and hand the clip and volume to their overload for
 * clips, which ignores a null clip. That overload picks the volume as the sound starts: 0 if
 * musicOn or sfxOn, whichever governs it, is off. A stinger also starts a fade that lowers the
 * background music for the clip's length and then brings it back to maxBackgroundSoundVolume,
 * which PlayBackgroundMusic sets.
 */
using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Tessaro.Services.AudioController;

/// <summary>
/// Plays sounds by their ids. Music and effects that are switched off go on silently, so that they can be heard as soon as they
/// are switched on again.
/// </summary>
public class ClipAudioController : IAudioController
{
    /// <summary>
    /// Used as the length of each fade in seconds, not as a rate.
    /// </summary>
    private const float BG_FADE_SPEED = 0.25f;
    private const float BG_FADE_LEVEL = 0.25f;

    /// <summary>
    /// The latest fade, kept so that the next stinger can stop it.
    /// </summary>
    private Task? backgroundFadeTask;
    private AudioDataBase? audioDataBaseInUse;

    public bool musicOn { get; set; }

    public bool sfxOn { get; set; }

    /// <summary>
    /// True only if both are off. Setting it overwrites both, so false also switches on the one
    /// that was off before.
    /// </summary>
    public bool muted
    {
        get => !musicOn && !sfxOn;
        set => musicOn = sfxOn = !value;
    }

    public IAudioDataBase? audioDataBase => audioDataBaseInUse;

    /// <summary>The volume of the music while nothing lowers it.</summary>
    protected float maxBackgroundSoundVolume { get; private set; }

    protected static SoundPlayer player => Stage.Current.Get<SoundPlayer>();

    /// <summary>Of whatever music plays now.</summary>
    private static float MusicVolume
    {
        // Without music it reads as 0, and setting it does nothing.
        get => player.Music?.Volume ?? 0;
        set => player.Music?.Volume = value;
    }

    public virtual void Init() { }

    /// <summary>
    /// Needed before ids can be played: until then the methods that take an id do nothing. Init
    /// fills the database's lookup.
    /// </summary>
    public virtual void InitAudioDataBase(AudioDataBase audioDataBaseParam)
    {
        audioDataBaseInUse = audioDataBaseParam;
        audioDataBaseParam.Init();
    }

    public virtual void Cleanup()
    {
        // The database stays assigned but empty, so an id played after this logs a warning and
        // makes no sound.
        player.StopAll(sparesClicks: true);
        audioDataBaseInUse?.Cleanup();
    }

    public virtual void PlayStinger(string audioGroupId) => Play(audioGroupId, PlayStinger);

    public virtual void PlayStinger(SoundClip? clip, float volumeScale)
    {
        if (clip is null)
            return;

        // Music that is off is silent already and needs no lowering. The stinger itself still
        // runs, at volume 0.
        if (musicOn)
            DuckBackgroundMusic(clip.Length);
        player.PlayOneShot(clip, musicOn ? volumeScale : 0);
    }

    public virtual Sound? PlayStartupMusic(SoundClip? clip, float volumeScale) =>
        clip is null ? null : player.Play(clip, musicOn ? volumeScale : 0);

    public virtual void PlaySFXSound(string audioGroupId) => Play(audioGroupId, PlaySFXSound);

    public virtual void PlaySFXSound(SoundClip? clip, float volumeScale) => PlayOneShot(clip, volumeScale);

    public virtual Sound? PlaySound(string audioGroupId) => Play(audioGroupId, PlaySound);

    public virtual Sound? PlaySound(SoundClip? clip, float volumeScale) =>
        clip is null ? null : player.Play(clip, sfxOn ? volumeScale : 0);

    public virtual void PlayOneShot(string audioGroupId) => Play(audioGroupId, PlayOneShot);

    public virtual void PlayOneShot(SoundClip? clip, float volumeScale)
    {
        if (clip is not null)
            player.PlayOneShot(clip, sfxOn ? volumeScale : 0);
    }

    public virtual Sound? PlayLooped(string audioGroupId) => Play(audioGroupId, PlayLooped);

    public virtual Sound? PlayLooped(SoundClip? clip, float volumeScale) =>
        clip is null ? null : player.Play(clip, sfxOn ? volumeScale : 0, loop: true);

    public virtual void PlayBackgroundMusic(string audioGroupId) => Play(audioGroupId, PlayBackgroundMusic);

    public virtual void PlayBackgroundMusic(SoundClip? clip, float volumeScale)
    {
        // The same clip goes on without a restart, and the new volumeScale is ignored.
        if (clip is null || (player.Music is { IsPlaying: true } music && music.Clip == clip))
            return;

        // Kept even if music is off, since the end of a fade returns to this volume.
        maxBackgroundSoundVolume = volumeScale;
        player.PlayMusic(clip, musicOn ? volumeScale : 0);
    }

    public virtual void StopBackgroundMusic() => player.Music?.Stop();

    /// <summary>Lowers the music for some seconds.</summary>
    /// <param name="backgroundVolumeScale">Its volume meanwhile.</param>
    /// <param name="totalSeconds">With both fades.</param>
    protected virtual IEnumerator FadeBackgroundMusicSequence(
        float inFadeSeconds,
        float outFadeSeconds,
        float backgroundVolumeScale,
        float totalSeconds
    )
    {
        if (player.Music is null)
            yield break;

        var clock = Stage.Current.Clock;
        var initial = MusicVolume;
        var duration = 0f;
        // The slope would reach silence in inFadeSeconds, so the lower level comes sooner. From
        // 0.8 down to 0.25 in 0.25 seconds, frames of 0.05 take off 0.16 each: 0.64, 0.48, 0.32,
        // 0.25. With no fade time the loop is skipped, so nothing is divided by zero. Switching
        // music off ends this loop and the later ones, which leads straight to the last
        // assignment.
        while (musicOn && MusicVolume > backgroundVolumeScale && duration < inFadeSeconds)
        {
            MusicVolume = Math.Max(backgroundVolumeScale, MusicVolume - clock.Delta * initial / inFadeSeconds);
            duration += clock.Delta;
            yield return null;
        }

        if (musicOn)
            MusicVolume = backgroundVolumeScale;
        // Holds until just the fade back is left: with 3 seconds in all and 0.25 for that fade,
        // until 2.75.
        while (musicOn && duration < totalSeconds - outFadeSeconds)
        {
            MusicVolume = backgroundVolumeScale; // also if other music has begun meanwhile
            duration += clock.Delta;
            yield return null;
        }

        // The fade back must not overshoot music that began meanwhile with a lower volume.
        var target = Math.Min(initial, maxBackgroundSoundVolume);
        while (musicOn && MusicVolume < target && duration < totalSeconds && outFadeSeconds > 0)
        {
            MusicVolume = Math.Min(target, MusicVolume + clock.Delta * maxBackgroundSoundVolume / outFadeSeconds);
            duration += clock.Delta;
            yield return null;
        }

        MusicVolume = musicOn ? maxBackgroundSoundVolume : 0; // the player may have switched it off meanwhile
    }

    private void DuckBackgroundMusic(float seconds)
    {
        // Two fades at once would both set the volume. The new one starts from wherever the old
        // one left it.
        backgroundFadeTask?.Stop();
        if (player.Music is not { IsPlaying: true })
            return;

        backgroundFadeTask = new Task(FadeBackgroundMusicSequence(BG_FADE_SPEED, BG_FADE_SPEED, BG_FADE_LEVEL, seconds));
    }

    private void Play(string audioGroupId, Action<SoundClip?, float> play)
    {
        // Reads audioClip just once, since each read of a random group draws again.
        if (audioDataBaseInUse?.Get(audioGroupId) is { } group)
            play(group.audioClip, group.volumeScale);
    }

    /// <summary>
    /// Serves the overloads that return the Sound; null if the id is unknown or there is no
    /// database.
    /// </summary>
    private Sound? Play(string audioGroupId, Func<SoundClip?, float, Sound?> play) =>
        audioDataBaseInUse?.Get(audioGroupId) is { } group ? play(group.audioClip, group.volumeScale) : null;
}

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

    /// <summary>
    /// Compares clips, not ids: an id with several clips may draw another one and so change the
    /// music.
    /// </summary>
    void PlayBackgroundMusic(SoundClip? clip, float volumeScale);

    void StopBackgroundMusic();
}
