namespace Vantor;

/// <param name="card">The locked tile that was tapped.</param>
/// <param name="cardViewData">Null for a placeholder.</param>
public delegate void CardTooltipHandler(CardView card, CardViewData? cardViewData);
