namespace Vantor;

/// <summary>The start-up steps of the store, its offers and the videos.</summary>
public sealed partial class Loader
{
    /// <summary>The server's settings have just come; there is no player and no <see cref="Screens"/> yet.</summary>
    private void StartVideoAds(Action next) => next();

    private void LoadStore(Action next)
    {
        SetLoadingBar(null, "Loading Store...");
        next();
    }

    private void LoadOffers(Action next) => next();
}
