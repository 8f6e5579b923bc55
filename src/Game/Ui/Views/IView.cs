using Tessaro.Engine;

namespace Vantor;

/// <summary>Something that the game shows, made by the <see cref="IViewManager"/>.</summary>
public interface IView
{
    SceneObject gameObject { get; }

    /// <summary>Called before the view is destroyed: lets go of everything that it listens to and removes its own views.</summary>
    void Cleanup();
}
