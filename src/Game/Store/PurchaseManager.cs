namespace Vantor;

/// <summary>Sells the store's products.</summary>
public sealed class PurchaseManager : IPurchaseManager;
