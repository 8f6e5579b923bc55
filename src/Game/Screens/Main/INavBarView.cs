namespace Vantor;

/// <summary>The bar at the bottom.</summary>
public interface INavBarView
{
    /// <summary>Raised when the player toggles <see cref="maxMode"/>.</summary>
    event Action? onMaxButtonUpdate;

    /// <summary>Whether a tap buys as many customers as the player can pay, up to the next breakpoint.</summary>
    bool maxMode { get; }

    /// <summary>While this is true, the bar's buttons don't switch screens.</summary>
    bool isGoalBeingClaimed { get; set; }
}
