namespace Vantor.Bench;

/// <summary>Can stand in any list of the update manager.</summary>
internal interface IUpdatedInEveryWay : IUpdateable, ILateUpdateable, IFixedUpdateable
{
    void Tick();

    void Tessaro.Core.IUpdateable.DoUpdate(float deltaTime, float unscaledDeltaTime) => Tick();

    void Tessaro.Core.ILateUpdateable.DoLateUpdate(float deltaTime, float unscaledDeltaTime) => Tick();

    void Tessaro.Core.IFixedUpdateable.DoFixedUpdate(float fixedDeltaTime) => Tick();
}
