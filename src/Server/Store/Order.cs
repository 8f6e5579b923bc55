namespace Vantor.Server;

/// <summary>A purchase for real money.</summary>
/// <param name="Goods">The inbox message that delivers it, as it was on the day of the purchase.</param>
internal sealed record Order(string Id, string Sku, string Receipt, string Goods);
