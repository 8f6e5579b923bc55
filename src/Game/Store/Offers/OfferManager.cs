namespace Vantor;

/// <summary>Decides which offers the player gets, and when.</summary>
public sealed class OfferManager;
