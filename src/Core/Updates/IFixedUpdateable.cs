namespace Tessaro.Core;

/// <summary>Wants a call for each fixed step of game time.</summary>
public interface IFixedUpdateable
{
    void DoFixedUpdate(float fixedDeltaTime);
}
