using Tessaro.Engine;

namespace Vantor;

/// <summary>Raises an event when the game's area changes its size or shape.</summary>
public static class ScreenChangeListener
{
    public static event Action onWindowResize
    {
        add => Stage.Current.Get<Screen>().Resized += value;
        remove => Stage.Current.Get<Screen>().Resized -= value;
    }
}
