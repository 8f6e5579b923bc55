namespace Vantor;

/// <summary>A product's id in the store of one platform.</summary>
[DataProviderGenerator]
public sealed record PlatformProductId(
    [field: CSVDataProviderProperty, FlatBufferProviderProperty] StorePlatform platform,
    [field: CSVDataProviderProperty, FlatBufferProviderProperty] string productId
);
