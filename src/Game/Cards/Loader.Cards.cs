namespace Vantor;

/// <summary>The start-up step of cards and crates.</summary>
public sealed partial class Loader
{
    /// <summary>Comes before the presentation manager, which takes over what shows new cards.</summary>
    private void LoadCards(Action next)
    {
        SortingUtilities.sortingConfig = Library.Require<SortingConfig>();
        next();
    }
}
