namespace Vantor;

/// <summary>A product as the app store offers it.</summary>
/// <param name="CurrencyCode">By ISO 4217.</param>
public sealed record AppStoreProduct(string Id, string Sku, string Title, decimal Price, string PriceText, string CurrencyCode);
