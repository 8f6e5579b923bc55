using Tessaro.Engine;

namespace Vantor;

/// <summary>A component whose <see cref="Lifetime"/> ends when it is removed as a view, or destroyed in any other way.</summary>
public abstract class LivingComponent : Component
{
    public Lifetime lifetime { get; } = new();

    /// <summary>Sealed so that no override can forget this. Use <see cref="Lifetime.OnEnd"/> instead.</summary>
    protected sealed override void OnDestroyed() => lifetime.End();
}
