namespace Tessaro.Core;

/// <summary>Wants a call in each frame.</summary>
public interface IUpdateable
{
    /// <param name="deltaTime">Seconds of game time since the last frame.</param>
    /// <param name="unscaledDeltaTime">Seconds of real time since the last frame.</param>
    void DoUpdate(float deltaTime, float unscaledDeltaTime);
}
