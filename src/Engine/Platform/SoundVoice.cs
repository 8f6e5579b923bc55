using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>Decodes a clip into a stream of the device, always a little ahead of what is heard.</summary>
internal sealed unsafe class SoundVoice(SDL_AudioStream* stream, ISampleReader samples) : ISoundVoice, IDisposable
{
    /// <summary>Long enough to bridge a slow frame, such as one that makes a whole screen.</summary>
    private const float SecondsAhead = 2;

    /// <summary>What is cut off at once ends with a loud crack.</summary>
    private const int UpdatesToFade = 4;

    private float gain = 1;
    private bool loop;
    private bool hasEnded;
    private int? updatesLeft;
    private bool isFreed;

    /// <summary>A sound may be turned down long after it was heard last. Its stream is gone by then.</summary>
    public float Gain
    {
        set
        {
            gain = value;
            ApplyGain();
        }
    }

    public bool Loop
    {
        set
        {
            loop = value;
            if (value)
                hasEnded = false;
        }
    }

    public bool IsSilent => updatesLeft == 0 || (hasEnded && SDL_GetAudioStreamAvailable(stream) == 0);

    public void Stop() => updatesLeft ??= UpdatesToFade;

    /// <summary>Adds a buffer's length: filling up all at once would make a slow frame.</summary>
    public void Feed(float[] buffer)
    {
        if (updatesLeft > 0)
        {
            updatesLeft--;
            ApplyGain();
        }

        if (
            hasEnded
            || updatesLeft is not null
            || SDL_GetAudioStreamQueued(stream) > samples.Channels * sizeof(float) * samples.Rate * SecondsAhead
        )
            return;

        var count = samples.Read(buffer);
        if (count == 0 && loop)
        {
            samples.Rewind();
            count = samples.Read(buffer);
        }

        if (count > 0)
        {
            fixed (float* data = buffer)
                SDL_PutAudioStreamData(stream, (nint)data, count * sizeof(float));
            return;
        }

        hasEnded = true;
        SDL_FlushAudioStream(stream);
    }

    private void ApplyGain()
    {
        if (!isFreed)
            SDL_SetAudioStreamGain(stream, gain * (updatesLeft ?? UpdatesToFade) / UpdatesToFade);
    }

    public void Dispose()
    {
        isFreed = true;
        SDL_DestroyAudioStream(stream);
        samples.Dispose();
    }
}
