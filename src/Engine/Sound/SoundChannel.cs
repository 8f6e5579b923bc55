namespace Tessaro.Engine;

/// <summary>What a sound belongs to; each channel has its own volume.</summary>
public enum SoundChannel
{
    Effects,
    Music,
}
