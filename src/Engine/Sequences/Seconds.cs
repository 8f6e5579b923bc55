namespace Tessaro.Engine;

/// <summary>Yielded by a sequence to wait for some seconds of scaled game time. Holds no progress: yield it as often as you like.</summary>
public sealed record Seconds(float Length);
