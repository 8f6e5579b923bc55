namespace Vantor;

/// <summary>The cards that are for sale today.</summary>
public sealed class PurchaseCardsManager;
