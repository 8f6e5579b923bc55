namespace Vantor;

/// <summary>Sells the store's products.</summary>
public interface IPurchaseManager;
