using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The machine's default sound device.</summary>
public sealed unsafe class SoundDevice : ISoundOutput
{
    /// <summary>Music often starts together with a screen, whose first frame is slow.</summary>
    private const int BuffersAtStart = 5;

    private readonly SDL_AudioDeviceID device;
    private readonly List<SoundVoice> voices = [];
    private readonly float[] buffer = new float[16384]; // a fifth of a second in stereo

    private SoundDevice(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>Null when there is no device that works: the game is silent then.</summary>
    public static SoundDevice? Open()
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0)
                return new SoundDevice(device);
        }

        Log.Info($"There is no sound: {SDL_GetError()}");
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return null;
    }

    public ISoundOutput? OpenAnother() => Open();

    public ISoundVoice? Start(SoundClip clip, float gain, bool loop)
    {
        var samples = clip.Open();
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = samples.Channels,
            freq = samples.Rate,
        };
        var stream = SDL_CreateAudioStream(&format, null);
        if (stream == null || !SDL_BindAudioStream(device, stream))
        {
            Log.Warning($"The sound {clip} isn't heard: {SDL_GetError()}");
            SDL_DestroyAudioStream(stream);
            samples.Dispose();
            return null;
        }

        var voice = new SoundVoice(stream, samples) { Gain = gain, Loop = loop };
        voices.Add(voice);
        for (var i = 0; i < BuffersAtStart; i++)
            Feed(voice);
        return voice;
    }

    public void Update()
    {
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            Feed(voices[i]);
            if (voices[i].IsSilent)
                Remove(i);
        }
    }

    public void SetPaused(bool paused)
    {
        if (paused)
            SDL_PauseAudioDevice(device);
        else
            SDL_ResumeAudioDevice(device);
    }

    public void Dispose()
    {
        while (voices.Count > 0)
            Remove(voices.Count - 1);
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>A file may be whole at its start and damaged further on.</summary>
    private void Feed(SoundVoice voice)
    {
        try
        {
            voice.Feed(buffer);
        }
        catch (Exception exception)
        {
            // An exception in the log would end the player's game.
            Log.Error($"A sound breaks off, its file is damaged: {exception.Message}");
            voice.Stop();
        }
    }

    private void Remove(int place)
    {
        voices[place].Dispose();
        voices.RemoveAt(place);
    }
}
