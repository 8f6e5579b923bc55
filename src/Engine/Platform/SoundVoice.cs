using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>Decodes a clip into a stream of the device, always a little ahead of what is heard.</summary>
internal sealed unsafe class SoundVoice(SDL_AudioStream* stream, ISampleReader samples) : ISoundVoice, IDisposable
{
    /// <summary>Long enough to bridge a slow frame, such as one that makes a whole screen.</summary>
    private const float SecondsAhead = 2;

    private bool loop;
    private bool hasEnded;
    private bool isStopped;
    private bool isFreed;

    /// <summary>A sound may be turned down long after it was heard last. Its stream is gone by then.</summary>
    public float Gain
    {
        set
        {
            if (!isFreed)
                SDL_SetAudioStreamGain(stream, value);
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

    public bool IsSilent => isStopped || (hasEnded && SDL_GetAudioStreamAvailable(stream) == 0);

    public void Stop() => isStopped = true;

    /// <summary>Adds a buffer's length: filling up all at once would make a slow frame.</summary>
    public void Feed(float[] buffer)
    {
        if (
            hasEnded
            || isStopped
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

    public void Dispose()
    {
        isFreed = true;
        SDL_DestroyAudioStream(stream);
        samples.Dispose();
    }
}
