namespace Vantor;

/// <summary>The bar at the bottom.</summary>
public interface INavBarView
{
    /// <summary>The player has switched to the other number of customers at once.</summary>
    event Action? onMaxButtonUpdate;

    /// <summary>Whether a tap buys as many customers as the player can pay, up to the next breakpoint.</summary>
    bool maxMode { get; }

    /// <summary>While it is set, the bar leads nowhere.</summary>
    bool isGoalBeingClaimed { get; set; }
}
