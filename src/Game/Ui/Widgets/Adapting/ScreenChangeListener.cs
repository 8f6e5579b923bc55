using Tessaro.Engine;

namespace Vantor;

/// <summary>Tells when the game's area got another size or shape.</summary>
public static class ScreenChangeListener
{
    public static event Action onWindowResize
    {
        add => Stage.Current.Get<Screen>().Resized += value;
        remove => Stage.Current.Get<Screen>().Resized -= value;
    }
}
