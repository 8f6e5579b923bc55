namespace Vantor;

/// <summary>A product that the game wants the app store to sell.</summary>
/// <param name="Sku">Its id in the store.</param>
public sealed record AppStoreListing(string Id, string Sku, ProductType Type);
