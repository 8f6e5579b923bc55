using Tessaro.Engine;

namespace Vantor;

/// <summary>One slide of an <see cref="EmbeddedPlotpoint"/>.</summary>
[Authored]
public struct EmbeddedFrame
{
    public Picture? sprite;
    public SoundClip? sfxClip;
    public SoundClip? musicClip;

    public readonly bool hasSfx => sfxClip is not null;

    public readonly bool hasMusic => musicClip is not null;
}
