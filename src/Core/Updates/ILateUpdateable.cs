namespace Tessaro.Core;

/// <summary>Wants a call in each frame, after everybody's update.</summary>
public interface ILateUpdateable
{
    void DoLateUpdate(float deltaTime, float unscaledDeltaTime);
}
