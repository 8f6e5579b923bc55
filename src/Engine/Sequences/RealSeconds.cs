namespace Tessaro.Engine;

/// <summary>Yielded by a sequence to wait for some seconds of real time, whatever the clock's scale. Holds no progress: yield it as often as you like.</summary>
public sealed record RealSeconds(float Length);
