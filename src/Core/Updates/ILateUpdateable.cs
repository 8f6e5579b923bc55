namespace Tessaro.Core;

/// <summary>Wants a call in each frame, after all updates.</summary>
public interface ILateUpdateable
{
    void DoLateUpdate(float deltaTime, float unscaledDeltaTime);
}
