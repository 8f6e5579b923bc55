namespace Vantor;

/// <summary>The start-up step of cards and crates.</summary>
public sealed partial class Loader
{
    private void LoadCards(Action next)
    {
        SortingUtilities.sortingConfig = Library.Require<SortingConfig>();
        Screens.purchaseCardsManager.Load(
            Services.actionManager,
            Services.currencyManager,
            Services.timerService,
            Services.backendManager,
            _ => next()
        );
    }
}
