/*
 * Lookups shared by tutorial steps. The card lookup gives null when no grid has a tile for the id,
 * while the two Require methods throw KeyNotFoundException, so their callers can use the result
 * without a null check.
 */
using Tessaro.Engine;

namespace Vantor;

public static class FtueUtility
{
    /// <summary>A card's tile on the card screens.</summary>
    public static CardView? FindCardInCollections(string cardCurrencyId, IViewManager viewManager) =>
        viewManager
            .TryGetAll<CardContainerView, CardContainerViewData>()
            .Select(grid => grid.GetCardView(cardCurrencyId))
            .FirstOrDefault(tile => tile is not null) as CardView;

    /// <summary>
    /// A null from the bar becomes an exception that names the slot.
    /// </summary>
    public static GoalView RequireGoal(this GoalBarView bar, int slotIndex) =>
        bar.GetGoalViewAtSlot(slotIndex) ?? throw new KeyNotFoundException($"The goal slot {slotIndex} is empty.");

    /// <summary>The button on the element, or the first inside it.</summary>
    public static TzoButton RequireButton(this Transform element, string step) =>
        element.Object.GetBelow<TzoButton>(includeInactive: true).FirstOrDefault()
        ?? throw new KeyNotFoundException(
            $"{step} could not find an TzoButton or Button component on element: {element.Object.Name}"
        );
}
