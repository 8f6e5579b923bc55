namespace Tessaro.Engine;

/// <param name="Ease">How the value gets here from the key before; null keeps that one until now.</param>
internal readonly record struct Key<T>(float Time, T Value, Ease? Ease);
