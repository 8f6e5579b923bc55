namespace Vantor;

public static class LifetimeCorral
{
    /// <summary>Lets the corral hide and reveal the element for as long as the lifetime lasts.</summary>
    public static void Corral(this Lifetime lifetime, ICorralManager corralManager, ICorrallable element)
    {
        corralManager.Register(element);
        lifetime.OnEnd(() => corralManager.Unregister(element));
    }
}
