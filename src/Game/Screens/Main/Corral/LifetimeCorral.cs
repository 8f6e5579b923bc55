namespace Vantor;

public static class LifetimeCorral
{
    /// <summary>Lets the corral hide and reveal the element until the lifetime or the season ends. Then it is released.</summary>
    public static void Corral(this Lifetime lifetime, CorralManager corralManager, ICorrallable element)
    {
        corralManager.Register(element);
        lifetime.OnEnd(() =>
        {
            if (!corralManager.IsManaging(element))
                return;

            corralManager.Unregister(element);
            if (element.isCorralled)
                element.ToggleCorral(false);
        });
    }
}
