namespace Vantor;

/// <summary>A product's id in the store of one platform.</summary>
public sealed record PlatformProductId(StorePlatform platform, string productId);
