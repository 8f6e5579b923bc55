namespace Vantor;

/// <summary>The start-up steps of the store, its offers and the videos.</summary>
public sealed partial class Loader
{
    private void LoadOffers(Action next) => next();
}
