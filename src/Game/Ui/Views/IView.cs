using Tessaro.Engine;

namespace Vantor;

/// <summary>Something that the game shows, made by the <see cref="IViewManager"/>.</summary>
public interface IView
{
    SceneObject gameObject { get; }

    /// <summary>Called before the view is destroyed. What it has done through its <see cref="Lifetime"/> is undone for it.</summary>
    void Cleanup() { }
}
